using Game.App.Saves;

namespace Tests.Career;

/// <summary>A game with the managers of a career and the whole football world, without menu or matches.</summary>
sealed class CareerGame : IDisposable
{
    public const int Spain = 175;
    const int FirstTier = 5;

    readonly TestGame game;

    public CareerGame(int seed = 1, string? folder = null)
    {
        game = new(seed);
        if (folder is not null) Storage.Folder = folder;
        game.Load("Global_App", "Global_Career", "Global_Economy", "Global_Match");
    }

    public static DataManager World => DataManager.Instance;
    public static CompetitionManager Manager => CompetitionManager.Instance;
    public static Temporada Season => Manager.TemporadaActual;

    /// <summary>The player's club is one of the level at which careers start.</summary>
    public static void SignUp(int nation = Spain, bool isCalledUp = true)
    {
        var club = World.Competiciones.Values.OfType<Liga>().First(league => league.NacionID == nation && league.Tier == FirstTier)
            .EquiposCompeticion[0];
        PlayerMNG.Instance.InitializeVars(0, "Nobody", club, nation, isCalledUp, 10, 16);
    }

    public static CareerGame Start(int nation = Spain, int seed = 1)
    {
        var career = new CareerGame(seed);
        SignUp(nation);
        Manager.CreateTemporada();
        return career;
    }

    /// <summary>Simulates so many of the player's matchdays.</summary>
    public static void Play(int matchdays)
    {
        for (; matchdays > 0 && !Season.TemporadaJugadorFinalizada; matchdays--) Manager.SimularSiguienteJornadaWithoutSave();
    }

    public static void PlaySeason() => Play(int.MaxValue);

    /// <summary>All that a season's files hold, to compare careers.</summary>
    public static string Snapshot() => string.Join('\n', JsonSerializer.SerializeTemporada(Season),
        SaveNode.List(Season.CompeticionesTemporada.Values.Select(JsonSerializer.SerializeCompeticion)),
        SaveNode.List(Season.EquiposTemporada.Values.Select(JsonSerializer.SerializeEquipo)));

    /// <summary>Saves, and waits for the disk.</summary>
    public void Save()
    {
        var save = Manager.Run(Manager.SaveData());
        while (save.IsRunning) game.Frames();
    }

    /// <summary>For tests of what happens after an error.</summary>
    public void AllowErrors() => game.AllowsErrors = true;

    public IEnumerable<string> Lines(string tag) => game.Lines(tag);
    public void Frames(int count) => game.Frames(count);

    public void Dispose() => game.Dispose();
}
