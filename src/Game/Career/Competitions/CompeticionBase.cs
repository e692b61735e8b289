namespace Game.Career.Competitions;

/// <summary>A league, or one phase of a cup.</summary>
public abstract class CompeticionBase
{
    public required int ID { get; init; }
    public TipoCompeticion TipoCompeticion { get; init; }
    /// <summary>Whose competition it is: a nation's, a continent's, or the world's (0).</summary>
    public int NacionID { get; init; }
    public string TLA { get; init; } = "";
    /// <summary>Shared by all phases of one named competition. Its name is the text "K_" and this number.</summary>
    public int NameID { get; init; }
    public int PhaseID { get; init; }
    /// <summary>The name of the phase is the text "K_" and this number.</summary>
    public int PhaseInfo { get; init; }
    public FormatoPartidos FormatoPartidos { get; init; }
    /// <summary>The week of the season in which its first matchday falls.</summary>
    public int SemanaInicio { get; init; }
    /// <summary>The season of the first edition, and how many seasons lie between two editions.</summary>
    public int AñoInicio { get; init; }
    public int AñosVolverAJugar { get; init; }
    /// <summary>From 1, the best, to 6.</summary>
    public int Tier { get; init; }
    public List<int> EquiposCompeticion { get; init; } = [];
    /// <summary>The rules that bring teams here before the start, and those that send them on after the end.</summary>
    public List<Promocion> PromocionesParaComenzar { get; init; } = [];
    public List<Promocion> PromocionesAlFinalizar { get; init; } = [];

    /// <summary>The next matchday to play, from 1. It stays on the last one.</summary>
    public int JornadaActual { get; internal set; } = 1;
    public bool CompeticionComenzada { get; internal set; }
    public bool CompeticionFinalizada { get; internal set; }

    /// <summary>The strongest and the weakest team, in strength.</summary>
    public int MaxStrength => 100;
    public int MinStrength => 0;

    public bool IsLiga() => TipoCompeticion is TipoCompeticion.Liga;
    public bool IsFaseEliminatoria() => TipoCompeticion is TipoCompeticion.FaseEliminatoriaNacional or TipoCompeticion.FaseEliminatoriaInternacionalClubs or TipoCompeticion.FaseEliminatoriaInternacionalSelecciones or TipoCompeticion.FaseEliminatoriaMundial;
    public bool IsFaseGrupos() => !IsLiga() && !IsFaseEliminatoria();
    public bool IsCompeticionSelecciones() => TipoCompeticion is TipoCompeticion.FaseEliminatoriaInternacionalSelecciones or TipoCompeticion.FaseGruposInternacionalSelecciones or TipoCompeticion.FaseEliminatoriaMundial or TipoCompeticion.FaseGruposMundial;

    /// <summary>Whether the player's club, or his country if it has called him up, is in it.</summary>
    public bool JugadorParticipa() => false;

    public void AddEquipo(int equipoID) => EquiposCompeticion.Add(equipoID);

    public abstract Encuentro? GetSiguienteEncuentroJugador();

    /// <summary>The matchday that falls in a week of the season, or -1.</summary>
    public virtual int GetFixtureFromGlobalWeek(int week) => -1;
}
