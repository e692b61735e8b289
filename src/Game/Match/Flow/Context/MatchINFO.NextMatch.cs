namespace Game.Match.Flow;

/// <summary>Preparing the next match: its fixture, the rival with his cards, and the player's call-up.</summary>
public static partial class MatchINFO
{
    const int UnknownELO = 1200;

    public static int RivalELO { get; private set; } = UnknownELO;
    /// <summary>On the scale of the player's own skills, 0 to 100.</summary>
    public static int RivalELOSkills { get; private set; }
    public static int RivalPower => RivalELOSkills;
    public static Skills? RivalSkills { get; private set; }

    /// <summary>The rival's own copies of his tactic cards. None where he has none.</summary>
    public static CardBase? enemyAttackTacticData { get; set; }
    public static CardBase? enemyDefenseTacticData { get; set; }
    public static string RivalAttackTacticID => enemyAttackTacticData?.ID ?? "";
    public static string RivalDefenseTacticID => enemyDefenseTacticData?.ID ?? "";
    public static int RivalAttackTacticLevel => enemyAttackTacticData?.CurrentLevel ?? 0;
    public static int RivalDefenseTacticLevel => enemyDefenseTacticData?.CurrentLevel ?? 0;
    public static int RivalAttack => enemyAttackTacticData?.GetTotalCurrentSkills() ?? 0;
    public static int RivalDefense => enemyDefenseTacticData?.GetTotalCurrentSkills() ?? 0;

    public static void InitNewMatch()
    {
        TakeNextFixture();
        PlayerName = PlayerMNG.Instance.getName();
        PlayerELO = PlayerMNG.Instance.Elo;
        MeetRival();
        PlayerTeamPower = Fallbacks.TeamOrPlaceholder(IsPlayerLocal ? HomeTeamID : AwayTeamID).Fuerza;
        StatusConvocado = CallUp.InMatch(PlayerTeamPower);
        ClearFigures();
    }

    /// <summary>What the screens before a match show at their top.</summary>
    public static void InitMatchHeader()
    {
        TakeNextFixture();
        MaterialsMNG.Instance.SetupTShirtsSprites(Encuentro!);
    }

    /// <summary>For a match that no season has, such as the tutorial's.</summary>
    public static void Init(Encuentro encuentro, CompeticionBase? competition)
    {
        Encuentro = encuentro;
        CurrentCompetition = competition;
        HomeTeamID = encuentro.EquipoLocalID;
        AwayTeamID = encuentro.EquipoVisitanteID;
        HomeTeamName = Fallbacks.TeamOrPlaceholder(HomeTeamID).ShownName;
        AwayTeamName = Fallbacks.TeamOrPlaceholder(AwayTeamID).ShownName;
        Time = 0;
    }

    static void TakeNextFixture()
    {
        var season = CompetitionManager.Instance.TemporadaActual;
        Init(DifficultyMNG.NextFixture, ChallengeInfoState.IsBeforeChallengeMatch ? null : season.GetSiguienteCompeticionJugador());
    }

    static void MeetRival()
    {
        var difficulty = DifficultyMNG.Instance;
        RivalELO = difficulty.GetRivalELO();
        RivalELOSkills = difficulty.GetRivalELOSkills();
        RivalSkills = difficulty.GetRivalSkills();
        difficulty.CalculateRivalTactics(RivalID, difficulty.GetCompetitionID());
        enemyAttackTacticData = RivalCard(Tactics.GetAttackTacticID(RivalID), difficulty.rival_attackTacticLevel);
        enemyDefenseTacticData = RivalCard(Tactics.GetDefenseTacticID(RivalID), difficulty.rival_defenseTacticLevel);
    }

    static CardBase? RivalCard(string id, int level)
    {
        if (level == 0 || CardsManager.Instance.GetCardByID(id, clone: true) is not { } card) return null;
        card.CurrentLevel = level;
        card.UpdateEnemyCardToLevel(level);
        return card;
    }

    static void ForgetRival()
    {
        RivalELO = UnknownELO;
        RivalELOSkills = 0;
        RivalSkills = null;
        enemyAttackTacticData = enemyDefenseTacticData = null;
    }

    static void ClearFigures()
    {
        Result = default;
        Time = Experience = 0;
        PlayerOportunites = PlayerGoals = PlayerAssists = PlayerPass = 0;
        longestGoal = longestPass = 0;
        BossIncrement = TeamIncrement = FansIncrement = 0;
    }
}
