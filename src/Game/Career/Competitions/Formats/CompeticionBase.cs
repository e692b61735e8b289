namespace Game.Career.Competitions;

/// <summary>A league, or one phase of a cup.</summary>
public abstract partial class CompeticionBase
{
    public int ID { get; internal set; }
    public TipoCompeticion TipoCompeticion { get; internal set; }
    /// <summary>Whose competition it is: a nation's, a continent's, or the world's (0).</summary>
    public int NacionID { get; internal set; }
    public string TLA { get; internal set; } = "";
    /// <summary>Shared by all phases of one named competition. Its name is the text "K_" and this number.</summary>
    public int NameID { get; internal set; }
    public int PhaseID { get; internal set; }
    /// <summary>The name of the phase is the text "K_" and this number.</summary>
    public int PhaseInfo { get; internal set; }
    public FormatoPartidos FormatoPartidos { get; internal set; }
    /// <summary>The week of the season in which its first matchday falls.</summary>
    public int SemanaInicio { get; internal set; }
    /// <summary>The season of the first edition, and how many seasons lie between two editions.</summary>
    public int AñoInicio { get; internal set; }
    public int AñosVolverAJugar { get; internal set; }
    /// <summary>From 1, the best, to 6. -1 leaves it open.</summary>
    public int Tier { get; internal set; }
    public List<int> EquiposCompeticion { get; internal set; } = [];
    /// <summary>The rules that bring teams here before the start, and those that send them on after the end.</summary>
    public List<Promocion> PromocionesParaComenzar { get; internal set; } = [];
    public List<Promocion> PromocionesAlFinalizar { get; internal set; } = [];

    /// <summary>The next matchday to play, from 1. It stays on the last one.</summary>
    public int JornadaActual { get; internal set; } = 1;
    public bool CompeticionComenzada { get; internal set; }
    public bool CompeticionFinalizada { get; internal set; }

    /// <summary>False for a competition that only holds teams, and has no matches.</summary>
    public bool IsPlayed => FormatoPartidos != FormatoPartidos.NoSeJuega;
    /// <summary>Strength of the strongest and the weakest team.</summary>
    public int MaxStrength => StrengthRange().Strongest;
    public int MinStrength => StrengthRange().Weakest;

    /// <summary>0 until the calendar is drawn.</summary>
    public abstract int JornadasTotales { get; }
    /// <summary>The continent of the nation that it belongs to.</summary>
    public int ContinenteID => DataManager.Instance.Equipos[NacionID].ContinenteID;

    public bool IsLiga() => TipoCompeticion is TipoCompeticion.Liga;
    public bool IsFaseEliminatoria() =>
        TipoCompeticion is TipoCompeticion.FaseEliminatoriaNacional or TipoCompeticion.FaseEliminatoriaInternacionalClubs
            or TipoCompeticion.FaseEliminatoriaInternacionalSelecciones or TipoCompeticion.FaseEliminatoriaMundial;

    public bool IsFaseGrupos() => !IsLiga() && !IsFaseEliminatoria();
    public bool IsCompeticionSelecciones() =>
        TipoCompeticion is TipoCompeticion.FaseEliminatoriaInternacionalSelecciones or TipoCompeticion.FaseGruposInternacionalSelecciones
            or TipoCompeticion.FaseEliminatoriaMundial or TipoCompeticion.FaseGruposMundial;

    internal bool IsContinentalClubCup =>
        TipoCompeticion is TipoCompeticion.FaseEliminatoriaInternacionalClubs or TipoCompeticion.FaseGruposInternacionalClubs;

    /// <summary>The clubs of one country play it.</summary>
    internal bool IsNational => !IsCompeticionSelecciones() && !IsContinentalClubCup;

    /// <summary>The player's country among national teams, else his club.</summary>
    internal int PlayersTeam => IsCompeticionSelecciones() ? PlayerMNG.Instance.NacionID : PlayerMNG.Instance.EquipoID;

    /// <summary>Whether the player's club, or his country if it has called him up, is in it.</summary>
    public bool JugadorParticipa() =>
        (!IsCompeticionSelecciones() || PlayerMNG.Instance.ConvocadoSeleccion) && EquiposCompeticion.Contains(PlayersTeam);

    /// <summary>The player's side plays in it this season.</summary>
    public virtual bool IsOfPlayer => JugadorParticipa();

    public void AddEquipo(int equipoID) => EquiposCompeticion.Add(equipoID);

    internal void AddWhenAbsent(int equipoID)
    {
        if (!EquiposCompeticion.Contains(equipoID)) AddEquipo(equipoID);
    }

    public void AddPromocionParaComenzar(Promocion promocion) => PromocionesParaComenzar.Add(promocion);
    public void AddPromocionAlFinalizar(Promocion promocion) => PromocionesAlFinalizar.Add(promocion);

    /// <summary>Starts it, when it has teams.</summary>
    public abstract void GenerarCalendario();
    public abstract void SimularSiguienteJornada();
    public abstract Encuentro? GetSiguienteEncuentroJugador();

    /// <summary>The matchday that falls in a week of the season, or -1.</summary>
    public int GetFixtureFromGlobalWeek(int week) => week - SemanaInicio is var day and >= 0 && day < JornadasTotales ? day + 1 : -1;

    /// <summary>Makes it ready for the next season.</summary>
    public virtual void Clear()
    {
        JornadaActual = 1;
        CompeticionComenzada = CompeticionFinalizada = false;
        foreach (var rule in PromocionesParaComenzar.Concat(PromocionesAlFinalizar)) rule.Completada = false;
    }

    /// <summary>Plays all fixtures that have no result yet. The player's own has one when he has played it.</summary>
    protected static void SimularJornada(List<Encuentro> encuentrosJornada)
    {
        foreach (var match in encuentrosJornada.Where(match => !match.EncuentroJugado))
        {
            var score = DifficultyMNG.Instance.CalculateResult(StrengthOf(match.EquipoLocalID) / 100f + HomeAdvantage,
                StrengthOf(match.EquipoVisitanteID) / 100f);
            if (match.Has(MatchINFO.PlayerTeamID))
            {
                Debugger.Log("MATCH", "Player not convocated, simulated match result");
                MatchINFO.Result = score;
            }
            match.GolesLocal = score.HomeGoals;
            match.GolesVisitante = score.AwayGoals;
            match.EncuentroJugado = true;
        }
    }

    /// <summary>In the measure of the difficulty model, where 1 is the strongest team of the world.</summary>
    const float HomeAdvantage = 0.05f;

    /// <summary>Goes on to the next matchday, or ends with the last.</summary>
    protected void EndMatchday()
    {
        if (JornadaActual >= JornadasTotales) CompeticionFinalizada = true;
        else JornadaActual++;
    }

    /// <summary>The weakest and the strongest team in one pass, because planning a match asks for them some twenty times.</summary>
    public (int Weakest, int Strongest) StrengthRange()
    {
        var teams = DataManager.Instance.Equipos;
        var weakest = 100;
        var strongest = 0;
        foreach (var id in EquiposCompeticion)
        {
            var strength = teams[id].Fuerza;
            weakest = Math.Min(weakest, strength);
            strongest = Math.Max(strongest, strength);
        }
        return (weakest, strongest);
    }

    protected static int StrengthOf(int equipoID) => DataManager.Instance.Equipos[equipoID].Fuerza;
}
