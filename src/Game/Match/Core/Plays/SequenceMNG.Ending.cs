namespace Game.Match.Core;

/// <summary>How a play ends: a goal with celebration and replay, a failure, or a tap that skips an automatic play.</summary>
public sealed partial class SequenceMNG
{
    /// <summary>An automatic play celebrates only briefly.</summary>
    const float AutoplayCelebrationSeconds = 2;
    /// <summary>Game time that the screen stays black after a skip.</summary>
    const float BlackSecondsAfterSkip = 1;

    Routine? m_autoplaySkipCoroutine;
    /// <summary>The user skipped the play, so its goal is not celebrated.</summary>
    bool m_autoplaySkip;
    bool m_playingGoalReplay;

    /// <summary>A field, so that each part of it can be written by whoever sees it happen.</summary>
    public SCSequenceResult SequenceResultData;
    /// <summary>The play has failed and is being wound up. Further failures do not count.</summary>
    public bool FailInProgress { get; set; }
    /// <summary>A tap would end the celebration or the automatic play now.</summary>
    public bool CanBeSkipped { get; private set; }
    /// <summary>Set by whoever launches a play. It stays until the next launch.</summary>
    public static SequenceCallBack? SequenceEndCallback { get; set; }

    public void SequenceSkipSetup()
    {
        m_autoplaySkip = false;
        CanBeSkipped = Autoplay && AutoplaySkipEnabled;
        if (!CanBeSkipped) return;
        m_autoplaySkipCoroutine?.Stop();
        m_autoplaySkipCoroutine = Run(SaltarSecuencia());
    }

    /// <summary>A tap ends an automatic play early: the picture fades, and a goal counts without being seen.</summary>
    IEnumerator<Wait> SaltarSecuencia()
    {
        for (var tapped = false; !tapped;)
        {
            tapped = Touches.Began;
            yield return Wait.NextFrame;
        }
        CanBeSkipped = false;
        BallController.Instance.DontSendEvents();
        var fade = SCPublicParams.Instance.FADE_OUT_TIME;
        ZVCamera.Instance.FadeOut(fade, 0);
        if (!GoalCinematic)
        {
            // The silenced ball would never report that it is out.
            SequenceFail(fade);
            yield break;
        }
        yield return Wait.GameSeconds(fade + BlackSecondsAfterSkip);
        m_autoplaySkip = true;
        SCEvents.Notify(SCEventTypes.AutoplaySkip);
        SCEvents.Notify(SCEventTypes.BallGoal);
    }

    void OnBallGoalCelebration()
    {
        m_autoplaySkipCoroutine?.Stop();
        StopRoutines(nameof(WatchForStandstill));
        Run(GoalCelebration());
    }

    void OnGoalReplayFinished() => m_playingGoalReplay = false;

    IEnumerator<Wait> GoalCelebration()
    {
        var tuning = SCPublicParams.Instance;
        Goalkeeper.OnGoalEvent();
        if (Autoplay) ReplayMNG.Instance.StopRecordingAll();
        else
        {
            yield return Wait.RealSeconds(tuning.EXTRA_TIME_BEFORE_CELEBRATION);
            ShowScorer();
        }
        if (m_autoplaySkip)
        {
            m_autoplaySkip = false;
            Win();
            yield break;
        }
        var celebrationSeconds = Autoplay ? AutoplayCelebrationSeconds : tuning.CELEBRATION_TIME;
        if (!VuruduCore.SkipCelebration) yield return Run(WaitForSecondsOrTap(celebrationSeconds));
        var isReplayed = !Autoplay && !VuruduCore.SkipGoalReplay && ReplayMNG.Instance.CanReplayGoal;
        if (isReplayed)
        {
            m_playingGoalReplay = true;
            ReplayMNG.Instance.GoalScored();
            while (m_playingGoalReplay) yield return Wait.NextFrame;
        }
        if (SCEditorLauncher.InstanceOrNone is not null)
        {
            BeginAgain();
            yield break;
        }
        ZVCamera.Instance.StopCelebrationMode();
        // After the replays no camera is left whose picture could fade.
        ZVCamera.Instance.FadeOut(isReplayed ? 0 : tuning.FADE_OUT_TIME, 0);
        yield return Wait.RealSeconds(tuning.FADE_OUT_TIME);
        Win();
    }

    static void ShowScorer()
    {
        var scorer = AIManager.Instance.LastAgentWithBall.OrNone() ?? AIManager.Instance.AgentWithBall.OrNone();
        if (scorer is not null) ZVCamera.Instance.CelebrationMode(scorer.Object, hardCut: true);
    }

    void Win()
    {
        SCEvents.Notify(SCEventTypes.SequenceVictory);
        EndSequence(ignoreCallback: false);
    }

    /// <summary>Where plays are tried out, the same play starts again in its place.</summary>
    void BeginAgain()
    {
        var ai = AIManager.Instance;
        ai.IsReady = false;
        ai.StopAllBehaviourTrees();
        ReplayOK();
        ZVCamera.Instance.InitSetup(null, null, true);
        ai.Init();
        ai.EnableAllBehaviourTrees();
    }

    /// <summary>Game time. A tap ends it early, but not while time stands still.</summary>
    IEnumerator<Wait> WaitForSecondsOrTap(float time)
    {
        CanBeSkipped = true;
        while (time > 0)
        {
            time -= Clock.Frame;
            if (Touches.Began && Clock.Scale > 0) time = 0;
            yield return Wait.NextFrame;
        }
        CanBeSkipped = false;
    }

    /// <summary>Ends the play and hands over its result.</summary>
    public void EndSequence(bool ignoreCallback)
    {
        Debugger.Log("MATCH", "EndSequence");
        // A celebration or a delayed failure must not reach into the next play.
        StopRoutines();
        UnsubscribeFromEvents();
        FailInProgress = CanBeSkipped = false;
        SCEvents.Notify(SCEventTypes.SequenceEnd);
        if (!ignoreCallback) SequenceEndCallback?.Invoke(SequenceResultData);
    }

    void UnsubscribeFromEvents()
    {
        SCEvents.Unsubscribe(SCEventTypes.GoalReplayFinished, OnGoalReplayFinished);
        SCEvents.Unsubscribe(SCEventTypes.BallGoal, OnBallGoalCelebration);
        foreach (var sign in progress) SCEvents.Unsubscribe(sign, OnProgress);
    }

    /// <summary>Reports that the play has failed. It counts after some real seconds.</summary>
    public void SequenceFail(float delay)
    {
        if (FailInProgress)
        {
            Debugger.Log("AI_MANAGER", "Se ha llamado a SequenceFail con un fallo ya en progreso.");
            return;
        }
        FailInProgress = true;
        Run(DelayedSequenceFail(delay));
    }

    IEnumerator<Wait> DelayedSequenceFail(float delay)
    {
        yield return Wait.RealSeconds(delay);
        SCEvents.Notify(SCEventTypes.PlaySequenceFailed);
        // A shot at the player as goalkeeper may well be saved.
        var hadToScore = Autoplay && GoalCinematic && SequenceType != SCTypes.SequenceType.GoalkeeperMinigame;
        if (hadToScore) Debugger.LogError("MATCH", "Error: La cinematica de gol no ha acabado en gol.");
    }

    /// <summary>A retry begins. Failures count again when the rewind is over.</summary>
    public void ReplayOK()
    {
        Goalkeeper.ResetStatus();
        Run(EnableFail());
    }

    IEnumerator<Wait> EnableFail()
    {
        while (ReplayMNG.Instance.Playing) yield return Wait.NextFrame;
        FailInProgress = false;
        StopRoutines(nameof(WatchForStandstill));
        Run(WatchForStandstill());
    }

    /// <summary>Fades out an automatic play that failed. It does not end it.</summary>
    public void EndAutoplayFailSequence() => ZVCamera.Instance.FadeOut(SCPublicParams.Instance.FADE_OUT_TIME, 0);
}
