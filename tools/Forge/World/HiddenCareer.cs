namespace Forge.World;

/// <summary>A career that nobody plays and nobody sees: the player's matches are simulated like all others.</summary>
sealed class HiddenCareer
{
    /// <summary>The level at which careers start.</summary>
    const int FirstTier = 5;

    public HiddenCareer(int nation)
    {
        Managers.Load();
        World.LoadAllCSVData();
        var league = World.Competiciones.Values.OfType<Liga>().FirstOrDefault(league => league.NacionID == nation && league.Tier == FirstTier)
            ?? throw new ContentException($"no career can start in country {nation}: it has no league of tier {FirstTier}");
        PlayerMNG.Instance.InitializeVars(0, "Forge", league.EquiposCompeticion[0], nation, convocadoSeleccion: true, tshirt: 10, age: 16);
        Season = new();
    }

    public Temporada Season { get; }

    static DataManager World => DataManager.Instance;

    /// <summary>Plays the season to its end.</summary>
    public void PlaySeason()
    {
        while (!Season.TemporadaJugadorFinalizada) PlayWeek();
    }

    public void PlayWeek()
    {
        Season.SimularSiguienteJornada();
        Season.UpdateCalendarSimulation();
    }
}
