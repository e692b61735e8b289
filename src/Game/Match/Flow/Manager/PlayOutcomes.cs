namespace Game.Match.Flow;

/// <summary>Turns what happens on the pitch into the score, the player's figures and the end of the chance.</summary>
sealed class PlayOutcomes(MatchMNG match, OnlinePlays online)
{
    const string LogTag = MatchMNG.LogTag;

    /// <summary>All goals that fell in this match's plays, the rival's too.</summary>
    public int m_GoalsSucess { get; set; }

    IPitch Pitch => match.Pitch;
    static bool DevelopmentINIT => MatchMNG.DevelopmentINIT;
    static bool IsTutorialMatch => MatchMNG.IsTutorialMatch;
    static DifficultyMNG Difficulty => DifficultyMNG.Instance;
    static PlayfabManager? Account => PlayfabManager.InstanceOrNone;

    public void Listen(Subscriptions subscriptions)
    {
        subscriptions.Add(SCEventTypes.BallGoal, OnGoal);
        subscriptions.Add(SCEventTypes.BallOut, OnOut);
        subscriptions.Add(SCEventTypes.AttackAgentBallCatch, OnAttackAgentCatch);
        subscriptions.Add(SCEventTypes.SequenceVictory, OnPlaySequenceVictory);
        subscriptions.Add(SCEventTypes.PlaySequenceFailed, OnPlaySequenceFail);
        subscriptions.Add(SCEventTypes.ReplayTimeOut, ReplayCancel);
    }

    static void OnOut() => Debugger.Log(LogTag, "OnOut event called.");

    void OnGoal()
    {
        Debugger.Log(LogTag, "OnGoal event called.");
        var isRivals = Pitch.Autoplay;
        var goal = GoalFor(isRivals);
        m_GoalsSucess++;
        match.CurrentPlayerChance?.SetResult(goal);
        if (OnlineMatchINFO.OnlineMatchStarted)
        {
            match.OnGoalScoredCallback.Raise();
            online.CreditGoal();
            return;
        }
        match.SetScore(match.CurrentResult + goal);
        if (DevelopmentINIT) return;
        if (isRivals) Account?.OnEnemyGoal();
        else if (!IsTutorialMatch) CreditGoal();
        if (!isRivals || IsTutorialMatch) match.OnGoalScoredCallback.Raise();
    }

    static MatchResult GoalFor(bool isRivals) => (isRivals ? new Goals(0, 1) : new(1, 0)).ToResult(MatchINFO.IsPlayerLocal);

    void CreditGoal()
    {
        if (Pitch.HadPlayerBallLast)
        {
            MatchINFO.PlayerGoals++;
            MatchINFO.longestGoal = Math.Max(MatchINFO.longestGoal, Pitch.FlightLength);
            Account?.OnPlayerGoal();
        }
        else if (Pitch.HasPlayerPassedLast)
        {
            MatchINFO.PlayerAssists++;
            Account?.OnPlayerAssist();
        }
        else Account?.OnTeamGoal();
        Difficulty.OnGoal();
    }

    /// <summary>A pass has arrived. Those of his team-mates are not his, though he drew them.</summary>
    void OnAttackAgentCatch()
    {
        if (Pitch.Autoplay || !Pitch.HadPlayerBallLast) return;
        MatchINFO.PlayerPass++;
        MatchINFO.longestPass = Math.Max(MatchINFO.longestPass, Pitch.FlightLength);
    }

    /// <summary>The goal has been celebrated.</summary>
    void OnPlaySequenceVictory()
    {
        Debugger.Log(LogTag, "Play sequence VICTORY!!!");
        if (!IsTutorialMatch) OnPlaySequenceEnd();
        Pitch.ReleaseCamera();
        if (!OnlineMatchMNGv2.OnLineMatchInProgress) Pitch.Clear();
        if (OnlineMatchINFO.OnlineMatchStarted) OnlinePlays.Report(OnlineMatchMNGv2.ImPlaying ? PlayResult.GOAL : null);
    }

    /// <summary>The play has failed. The offer of a retry follows.</summary>
    void OnPlaySequenceFail()
    {
        Debugger.Log(LogTag, "OnPlaySequenceFail");
        Pitch.Halt();
        if (IsTutorialMatch && !DevelopmentINIT)
        {
            Pitch.ReleaseCamera();
            TutorialManager.Instance.OnFail();
        }
        else match.OnFailCallback.Raise();
        if (OnlineMatchINFO.OnlineMatchStarted) OnlinePlays.Report(OnlineMatchMNGv2.ImPlaying ? null : PlayResult.OUT);
        else if (!DevelopmentINIT) Difficulty.OnFail();
    }

    /// <summary>The failed play is not tried again.</summary>
    void ReplayCancel()
    {
        if (!Pitch.Autoplay && !DevelopmentINIT && !OnlineMatchINFO.OnlineMatchStarted) Difficulty.OnFail();
        // There is no fade before half time, which begins with a cut of its own.
        var fades = !OnlineMatchINFO.OnlineMatchStarted && match.CurrentMatch?.NextChanceAfterHalftime() == false;
        Pitch.GiveUp(fadeOut: fades && !Pitch.Autoplay);
        match.Run(CloseFailedPlay(fades));
    }

    IEnumerator<Wait> CloseFailedPlay(bool afterFade)
    {
        if (afterFade) yield return Wait.RealSeconds(SCPublicParams.Instance.FADE_OUT_TIME);
        if (!OnlineMatchINFO.OnlineMatchStarted && match.CurrentPlayerChance is not null)
        {
            match.CurrentPlayerChance.SetResult(default);
            Pitch.Clear();
        }
        Pitch.MakeReady();
        OnPlaySequenceEnd();
    }

    void OnPlaySequenceEnd()
    {
        var running = match.CurrentMatch;
        var hasLostShootout = running?.CurrentMinute >= MatchPeriod.Shootout.FirstMinute && !running.ShouldMatchEnd();
        if (hasLostShootout) ConcedeShootout();
        match.OnSequenceEndCallback.Raise();
    }

    /// <summary>Gives the rival the deciding goal. The account counts goals by itself and must hear of it, or it sees a draw.</summary>
    void ConcedeShootout()
    {
        match.SetScore(match.CurrentResult + GoalFor(isRivals: true));
        if (!DevelopmentINIT) Account?.OnEnemyGoal();
    }
}
