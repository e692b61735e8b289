namespace Game.Match.Flow;

/// <summary>After the final whistle: the player's rating, his records, the rest of the matchday, and the way back.</summary>
public sealed partial class MatchMNG
{
    /// <summary>Game time for the waiting panel to appear before the season is played on.</summary>
    const float SecondsBeforeMatchday = 0.1f;
    const int MatchesWithInitialBonus = 4;

    /// <summary>The last cut scene is over.</summary>
    public void Leave()
    {
        if (OnlineMatchINFO.OnlineMatchStarted) LeaveStadium();
        else Run(FinishMatch());
    }

    /// <summary>Its routine belongs to the game's manager, for this one goes with the match's scenes.</summary>
    static void LeaveStadium() => ZVGameManager.Instance.Run(ZVGameManager.Instance.FinishMatch());

    IEnumerator<Wait> FinishMatch()
    {
        var isChallenge = ChallengeInfoState.IsInChallengeMatch;
        // A hand-made match need not belong to a season.
        var competition = isChallenge ? null : MatchINFO.CurrentCompetition;
        var score = CalculateScore();
        if (!isChallenge) MatchINFO.UpdateRelationshipsAfterMatch(score, MatchINFO.PlayerGoals, MatchINFO.PlayerAssists);
        LoadingScreen.ShowLS();
        yield return Wait.GameSeconds(SecondsBeforeMatchday);
        Analytics?.LevelEnd(MatchINFO.ResultType);
        if (competition is not null)
        {
            RecordPlayersMatch(competition);
            yield return Run(CompetitionManager.Instance.SimularSiguienteJornada());
        }
        Debugger.Log(LogTag, "COMIENZA DESCARGA DE ESCENA");
        LoadingScreen.HideLS();
        if (!DevelopmentINIT) RecordOutcome();
        LeaveStadium();
        if (competition is not null) FinJornada();
        if (Lesson is { } lesson) Analytics?.FtueLandmark(lesson.EndLandmark);
        Difficulty.SaveFrustation();
    }

    /// <summary>The player's rating, 0 to 10. It goes into MatchINFO with the experience that the result brings.</summary>
    public float CalculateScore()
    {
        MatchINFO.Experience = MatchINFO.ResultType switch
        {
            ResultType.Victory => 3,
            ResultType.Draw => 1,
            _ => 0,
        };
        return MatchINFO.PlayerScore =
            MatchRating.Of(m_GoalOpportunities, m_GoalsSucess, MatchINFO.Goals, MatchINFO.PlayerGoals, MatchINFO.PlayerAssists);
    }

    static void RecordPlayersMatch(CompeticionBase competition)
    {
        var competitions = CompetitionManager.Instance;
        int goals = MatchINFO.PlayerGoals, passes = MatchINFO.PlayerPass, assists = MatchINFO.PlayerAssists;
        competitions.TemporadaActual.CompetitionGroups[competition.NameID].Statistics.UpdateStatistics(
            goals, passes, assists, MatchINFO.PlayerScore, MatchINFO.StatusConvocado, MatchINFO.longestGoal, MatchINFO.longestPass);
        competitions.UpdatePlayerStats(
            competition, Fallbacks.TeamOrPlaceholder(competition.PlayersTeam), goals, passes, assists, MatchINFO.StatusConvocado,
            MatchINFO.PlayerScore, MatchINFO.ResultType, MatchINFO.longestGoal, MatchINFO.longestPass);
    }

    static void RecordOutcome()
    {
        switch (MatchINFO.ResultType)
        {
            case ResultType.Victory:
                Difficulty.OnMatchVictory();
                BoxSlotsMNG.Instance.CheckFirstEmptySlot();
                break;
            case ResultType.Draw: Difficulty.OnMatchDraw(); break;
            default: Difficulty.OnMatchDefeat(); break;
        }
    }

    /// <summary>What may be done only so often between two matches may be done again.</summary>
    public static void FinJornada()
    {
        RelacionesMNG.Instance.ResetPlayRelacionesMax();
        DrinksManager.Instance.ResetVideoEnergyCount();
        if (CompetitionManager.Instance.TemporadaActual.PartidosAcumulados > MatchesWithInitialBonus)
            PlayerMNG.Instance.UpdateStatus(StatusPlayer.Normal);
    }
}
