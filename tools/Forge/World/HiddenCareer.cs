using System.Security.Cryptography;
using System.Text;
using Game.App.Saves;

namespace Forge.World;

/// <summary>A career that nobody plays and nobody sees: the player's matches are simulated like all others.</summary>
static class HiddenCareer
{
    /// <summary>The country that new players are offered first.</summary>
    public const string FirstCountry = "ESP";
    const float FrameSeconds = 1 / 60f;

    public static Temporada Season => Manager.TemporadaActual;
    public static CompetitionManager Manager => CompetitionManager.Instance;
    static DataManager World => DataManager.Instance;

    /// <summary>It saves like any career: call it with <see cref="TemporaryData"/>.</summary>
    public static void Start(string country = FirstCountry)
    {
        SignUp(country);
        Manager.CreateTemporada();
    }

    /// <summary>Starts a career without history, at a club of the level at which careers start.</summary>
    public static void SignUp(string country = FirstCountry)
    {
        Managers.Load();
        World.LoadAllCSVData();
        World.SeasonsHistory.Clear();
        var league = World.Competiciones.Values.OfType<Liga>()
            .FirstOrDefault(league => World.Equipos[league.NacionID].TLA == country && league.Tier == ZVValues.STARTING_TIER)
            ?? throw new ContentException($"no career can start in {country}: it has no league of tier {ZVValues.STARTING_TIER}");
        var club = league.EquiposCompeticion[0];
        PlayerMNG.Instance.InitializeVars(0, "Forge", club, league.NacionID, convocadoSeleccion: true, tshirt: 10, age: 16);
    }

    /// <summary>Plays the season to its end.</summary>
    public static void PlaySeason()
    {
        while (!Season.TemporadaJugadorFinalizada) Step();
    }

    /// <summary>The player's next matchday, or the start of the next season. Nothing is saved.</summary>
    public static void Step()
    {
        if (Season.TemporadaJugadorFinalizada) Season.PrepararSiguienteTemporada();
        else Manager.SimularSiguienteJornadaWithoutSave();
    }

    /// <summary>Returns when the game would confirm the save: files and copies are on the disk.</summary>
    public static void Await(Routine save)
    {
        while (save.IsRunning)
        {
            SaveQueue.Finish();
            Loop.RunFrame(FrameSeconds);
        }
    }

    /// <summary>The same for two careers only when all their saved records are.</summary>
    public static string Fingerprint()
    {
        var records = Season.CompeticionesTemporada.Values.Select(JsonSerializer.SerializeCompeticion)
            .Concat(Season.EquiposTemporada.Values.Select(JsonSerializer.SerializeEquipo))
            .Concat(World.SeasonsHistory.Values.SelectMany(entries => entries).Select(JsonSerializer.SerializeCompetitionHistory))
            .Append(JsonSerializer.SerializeTemporada(Season));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(SaveText.Write(SaveNode.List(records)))));
    }
}
