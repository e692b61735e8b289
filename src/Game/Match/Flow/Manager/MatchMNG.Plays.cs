namespace Game.Match.Flow;

/// <summary>A play from its first picture to its end, and what it does to the score and the player's figures.</summary>
public sealed partial class MatchMNG
{
    /// <summary>Real seconds.</summary>
    const float m_fadeInTime = 0.5f, SecondsBetweenPlays = 0.4f, SecondsBeforeComment = 2 * m_fadeInTime + 0.1f;

    bool m_firstChance = true;
    /// <summary>All goals of the match, the rival's too.</summary>
    int m_GoalsSucess;

    /// <summary>The chance whose play runs, or ran last.</summary>
    public BaseChance? CurrentPlayerChance { get; set; }
    /// <summary>What shows which footballer is the player's.</summary>
    public Template? PlayerMarker { get; set; }
    /// <summary>The boards, and the commentator's balloons for either side. A match without a window has none.</summary>
    public MatchGUI? MatchGUI { get; set; }
    public CommentsGUI? CommentsGUI { get; set; }
    public CommentsGUI? EnemyCommentsGUI { get; set; }

    void OnSequenceLoaded()
    {
        Debugger.Log(LogTag, "OnSequenceLoaded");
        AllowFree = true;
        m_retryCount = 0;
        Pitch.ShowPlayer(PlayerMarker);
        if (!Pitch.Autoplay) Analytics?.GameplaySequence(SequenceMNG.LastLoadedSequenceName, (int)Pitch.Difficulty);
        var isDeepPass = SequenceMNG.LastLoadedSequenceName == TUTORIAL_DEEP_PASS;
        if (isDeepPass && TutorialManager.InstanceOrNone is { PlayingTutorial: true } tutorial) tutorial.StartDeepPassTutorial();
    }

    /// <summary>Opens the play that has just been built.</summary>
    public void LaunchPlaySequence(bool showComments, bool showTactic)
    {
        Pitch.Open(m_fadeInTime, m_firstChance ? 0 : SecondsBetweenPlays);
        m_firstChance = false;
        if (showTactic) MatchGUI?.ShowTacticsPopUp(playerAttacks: !Pitch.Autoplay);
        if (showComments && !(showTactic && Pitch.Autoplay)) ShowComment();
    }

    void ShowComment()
    {
        var balloon = Pitch.Autoplay ? EnemyCommentsGUI : CommentsGUI;
        if (CurrentPlayerChance is not null) balloon?.Show(CurrentPlayerChance.GetComment(), SecondsBeforeComment);
    }

    static void OnOut() => Debugger.Log(LogTag, "OnOut event called.");

    void OnGoal()
    {
        Debugger.Log(LogTag, "OnGoal event called.");
        var isRivals = Pitch.Autoplay;
        var goal = ScoreOf(isRivals ? new(0, 1) : new(1, 0));
        m_GoalsSucess++;
        CurrentPlayerChance?.SetResult(goal);
        if (OnlineMatchINFO.OnlineMatchStarted)
        {
            OnOnlineGoal();
            return;
        }
        SetScore(CurrentResult + goal);
        if (DevelopmentINIT) return;
        if (isRivals) Account?.OnEnemyGoal();
        else if (!IsTutorialMatch) CreditGoal();
        if (!isRivals || IsTutorialMatch) OnGoalScoredCallback.Raise();
    }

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

    /// <summary>A pass has arrived.</summary>
    void OnAttackAgentCatch()
    {
        if (Pitch.Autoplay) return;
        if (Pitch.HadPlayerBallLast) MatchINFO.PlayerPass++;
        MatchINFO.longestPass = Math.Max(MatchINFO.longestPass, Pitch.FlightLength);
    }

    /// <summary>The goal has been celebrated.</summary>
    void OnPlaySequenceVictory()
    {
        Debugger.Log(LogTag, "Play sequence VICTORY!!!");
        if (!IsTutorialMatch) OnPlaySequenceEnd();
        Pitch.ReleaseCamera();
        if (!OnlineMatchMNGv2.OnLineMatchInProgress) Pitch.Clear();
        if (OnlineMatchINFO.OnlineMatchStarted) ReportOnlinePlay(OnlineMatchMNGv2.ImPlaying ? PlayResult.GOAL : null);
    }

    /// <summary>The offer of a retry follows.</summary>
    void OnPlaySequenceFail()
    {
        Debugger.Log(LogTag, "OnPlaySequenceFail");
        Pitch.Halt();
        if (IsTutorialMatch && !DevelopmentINIT)
        {
            Pitch.ReleaseCamera();
            TutorialManager.Instance.OnFail();
        }
        else OnFailCallback.Raise();
        if (OnlineMatchINFO.OnlineMatchStarted) ReportOnlinePlay(OnlineMatchMNGv2.ImPlaying ? null : PlayResult.OUT);
        else if (!DevelopmentINIT) Difficulty.OnFail();
    }

    /// <summary>The failed play is not tried again.</summary>
    void ReplayCancel()
    {
        if (!Pitch.Autoplay && !DevelopmentINIT && !OnlineMatchINFO.OnlineMatchStarted) Difficulty.OnFail();
        // Half time comes with a cut of its own.
        var fades = !OnlineMatchINFO.OnlineMatchStarted && CurrentMatch?.NextChanceAfterHalftime() == false;
        Pitch.GiveUp(fadeOut: fades && !Pitch.Autoplay);
        Run(CloseFailedPlay(fades));
    }

    IEnumerator<Wait> CloseFailedPlay(bool afterFade)
    {
        if (afterFade) yield return Wait.RealSeconds(SCPublicParams.Instance.FADE_OUT_TIME);
        if (!OnlineMatchINFO.OnlineMatchStarted && CurrentPlayerChance is not null)
        {
            CurrentPlayerChance.SetResult(default);
            Pitch.Clear();
        }
        Pitch.MakeReady();
        OnPlaySequenceEnd();
    }

    void OnPlaySequenceEnd()
    {
        var hasLostShootout = CurrentMatch?.CurrentMinute >= MatchPeriod.Shootout.FirstMinute && !CurrentMatch.ShouldMatchEnd();
        if (hasLostShootout) ConcedeShootout();
        OnSequenceEndCallback.Raise();
    }

    /// <summary>The account counts the goals by itself, and would take the match for a draw.</summary>
    void ConcedeShootout()
    {
        SetScore(CurrentResult + ScoreOf(new(0, 1)));
        if (!DevelopmentINIT) Account?.OnEnemyGoal();
    }
}
