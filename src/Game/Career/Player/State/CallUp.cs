namespace Game.Career.Player;

/// <summary>Whether the player is in the squad of his next match.</summary>
static class CallUp
{
    public const int Out = 0, Substitute = 1, Starter = 2;
    const int CoachDropsBelow = 10, CoachGrumblesBelow = 40;

    /// <summary>The club's coach has no place for him, not even on the bench.</summary>
    public static bool IsDroppedByCoach => RelacionesMNG.Instance.getEntrenadorValue < CoachDropsBelow;

    public static bool IsCoachUnhappy => RelacionesMNG.Instance.getEntrenadorValue < CoachGrumblesBelow;

    /// <summary>
    /// He watches the next match at home. For a beginner the call-up itself always keeps a place on the bench, but a coach who has given up
    /// on him sends him home all the same.
    /// </summary>
    public static bool IsLeftOut =>
        !ChallengeInfoState.IsBeforeChallengeMatch && (IsDroppedByCoach || DecideByCoach(PlayerMNG.Instance) == Out);

    /// <summary>Who is too tired for a match is not in the squad either.</summary>
    public static int Decide(PlayerMNG player)
    {
        if (ChallengeInfoState.IsBeforeChallengeMatch) return Starter;
        var place = DecideByCoach(player);
        return player.getEnergyPieces() < PlayerMNG.PiecesForAMatch ? Out : place;
    }

    static int DecideByCoach(PlayerMNG player)
    {
        var relations = RelacionesMNG.Instance;
        RelationsINFO.Init(relations, forceSubsitute: false);
        var grade = GradeOfClub();
        // The match is set up from this snapshot, and must still know of a forced place on the bench.
        RelationsINFO.Init(relations, player.GetForzarSustituto);

        var ofClub = grade == PlayerMatchState.NotCalled ? Out
            : grade != PlayerMatchState.StartingPlayer || player.GetForzarSustituto ? Substitute
            : Starter;
        if (!CompetitionManager.Instance.TemporadaActual.IsNationalTeamNext) return ofClub;

        if (!player.ConvocadoSeleccion || IsDroppedByNation) return Out;
        return IsOnNationalBench ? Substitute : ofClub;
    }

    /// <summary>His place in the match that is set up. The club's coach has no say in a challenge. The nation's heeds his word.</summary>
    public static PlayerMatchState InMatch(int strength)
    {
        if (ChallengeInfoState.IsBeforeChallengeMatch) return PlayerMatchState.StartingPlayer;
        if (MatchINFO.CurrentCompetition?.IsCompeticionSelecciones() != true) return RelationsINFO.GetBossStatus(strength);
        if (IsDroppedByNation) return PlayerMatchState.NotCalled;
        return IsOnNationalBench ? PlayerMatchState.SubstituteEarly : GradeOfClub();
    }

    static PlayerMatchState GradeOfClub() =>
        RelationsINFO.GetBossStatus(DataManager.Instance.Equipos[PlayerMNG.Instance.EquipoID].Fuerza);

    static bool IsDroppedByNation => RelacionesMNG.Instance.getEntrenadorSeleccion < ZVValues.BOSS_RELATION_NOT_CONVOCATED;
    static bool IsOnNationalBench =>
        RelationsINFO.FORCE_SUBSTITUTE || RelacionesMNG.Instance.getEntrenadorSeleccion < ZVValues.BOSS_RELATION_REPLACEMENT;
}
