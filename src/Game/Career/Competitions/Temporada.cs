namespace Game.Career.Competitions;

/// <summary>The season being played: its competitions, its calendars and the week it is in.</summary>
public sealed partial class Temporada
{
    /// <summary>The season of the career, from 1.</summary>
    public int AñoActual { get; internal set; } = 1;
    /// <summary>Weeks with a competition of the player that are over.</summary>
    public int SemanasTotales { get; internal set; }
    /// <summary>Matchdays of the player in his whole career.</summary>
    public int PartidosAcumulados { get; internal set; }
    public int SemanaActualTemporada { get; internal set; } = 1;
    public int SemanaActualJugador { get; internal set; } = 1;
    public int IndiceSiguienteCompeticionTemporada { get; internal set; }
    public int IndiceSiguienteCompeticionJugador { get; internal set; }
    public bool TemporadaJugadorFinalizada { get; internal set; }

    public OrderedDictionary<int, EquipoBase> EquiposTemporada { get; set; } = [];
    public OrderedDictionary<int, CompeticionBase> CompeticionesTemporada { get; set; } = [];
    /// <summary>Those that are played this season, for the screens.</summary>
    public List<int> CompeticionesVisibles { get; internal set; } = [];
    /// <summary>Week by week, the competitions that play without the player, and those that he is in.</summary>
    public SortedDictionary<int, List<int>> CalendarioTemporada { get; internal set; } = [];
    public SortedDictionary<int, List<int>> CalendarioJugador { get; internal set; } = [];
    public List<PromocionPendiente> PromocionesPendientes { get; internal set; } = [];
    /// <summary>By NameID.</summary>
    public OrderedDictionary<int, CompetitionsGroup> CompetitionGroups { get; internal set; } = [];

    public Signal OnNewSeasonStartCallback = new();
    public Signal OnSeasonFinishedCallback = new();
    public Signal OnMidSeasonCallback = new();
    public Signal<int> OnLeagueFinishedCallback = new();
    public Signal OnMatchSimulatedCallback = new();
    public Signal OnWeekFinishedCallback = new();
    public Signal<int> OnPhaseCompletedCallback = new();
    public Signal<int> OnCompetitionLostCallback = new();
    public Signal<int> OnCompetitionWonCallback = new();
    public Signal OnNationalTeamMatchSimulatedCallback = new();
    public Signal OnTeamAscensionCallback = new();

    /// <summary>The player's next fixture, or none after the season's last.</summary>
    public Encuentro? GetSiguienteEncuentroJugador() => null;
    public CompeticionBase? GetSiguienteCompeticionJugador() => null;

    public void SimularSiguienteJornada() { }
    public void UpdateCalendarSimulation() { }
}
