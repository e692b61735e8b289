namespace Game.Match.Core;

/// <summary>Shows a goal again, several times from different places.</summary>
public sealed partial class ReplayMNG
{
    /// <summary>Real seconds for which each showing rests on the shooter before he strikes.</summary>
    const float SecondsBeforeStrike = 0.6f;
    /// <summary>The strike is shown this slowly. Some recorded seconds later the play has its own pace again.</summary>
    const float StrikePace = 0.12f, StrikeSeconds = 0.25f;

    int repetitions;
    /// <summary>Game time at which the recording began, and at which the ball crossed the line.</summary>
    float recordedFrom, scoredAt;

    /// <summary>Game time between the end of the celebration and the first replay.</summary>
    public float SecondsBeforeReplay { get; set; } = 2;
    /// <summary>Game time for which a showing goes on after the ball has crossed the line.</summary>
    public float SecondsAfterGoal { get; set; } = 2;
    public bool IsShowingGoal { get; private set; }
    public bool CanBeSkipped => IsShowingGoal && !VuruduCore.CantSkipGoalReplay;
    /// <summary>Which showing of the goal runs, from 0.</summary>
    public int Repetition => repetitions;
    /// <summary>Real time since this showing began.</summary>
    public float SecondsSinceCut { get; private set; }
    /// <summary>The moment of the recording that is shown now, and the last one that will be. Game time since the kick.</summary>
    public float GoalSeconds { get; private set; }
    public float GoalLength { get; private set; }
    /// <summary>How far this showing has got, 0 to 1.</summary>
    public float GoalProgress => IsShowingGoal && GoalLength > 0 ? GoalSeconds / GoalLength : 0;

    void NoteGoal() => scoredAt = Clock.Game;

    public void GoalScored()
    {
        if (m_enabled) Run(PlayGoal());
    }

    IEnumerator<Wait> PlayGoal()
    {
        yield return Wait.GameSeconds(SecondsBeforeReplay);
        // After a celebration that was tapped away the ball may not even lie in the net yet.
        while (CurrentlyRecording && Clock.Game < scoredAt + SecondsAfterGoal) yield return Wait.NextFrame;
        GoalLength = Math.Min(scoredAt + SecondsAfterGoal - recordedFrom, GetTime(precise: true));
        GoalPlayback(repetition: false);
        if (!VuruduCore.CantSkipGoalReplay && Playing) Run(SkipOnTap());
    }

    void GoalPlayback(bool repetition)
    {
        if (!repetition) repetitions = 0;
        IsShowingGoal = true;
        GoalSeconds = SecondsSinceCut = 0;
        BallController.Instance.Ball.ResetTrail();
        PlayAll(forward: true, timeMultiplier: 1);
        ZVCamera.Instance.GoalReplayMode(true);
        AIManager.Instance.EnemyGoalkeeper?.DisableColliders();
        // Nobody will report an end when there was nobody to record.
        if (m_recordableCount == 0) EndGoalReplay();
    }

    /// <summary>Goes by the clock and not by frames: a replay takes as long on any machine.</summary>
    protected override void Frame()
    {
        if (!IsShowingGoal) return;
        SecondsSinceCut += Clock.RealFrame;
        if (SecondsSinceCut < SecondsBeforeStrike) return;
        var recordedPace = RecordedPaceAt(GoalSeconds);
        var pace = Math.Min(recordedPace, KMath.RemapClamped(GoalSeconds, 0, StrikeSeconds, StrikePace, 1));
        GoalSeconds = Math.Min(GoalSeconds + Clock.RealFrame * pace, GoalLength);
        // What is not recorded runs faster where the play was slowed.
        Clock.Scale = 1 / recordedPace;
        DrawTrail();
    }

    float RecordedPaceAt(float seconds)
    {
        for (var i = 1; i < recordedDeltaTime.Count; i++)
        {
            seconds -= recordedDeltaTime[i];
            if (seconds <= 0) return recordedTimeScale[i];
        }
        return 1;
    }

    /// <summary>It gets shorter towards the goal.</summary>
    void DrawTrail()
    {
        var tuning = SCPublicParams.Instance;
        var trail = BallController.Instance.Ball.BallTrailRenderer;
        trail.IsEnabled = true;
        trail.Seconds = float.Lerp(tuning.BALL_TRAIL_MAX_TIME, tuning.BALL_TRAIL_MIN_TIME, GoalProgress);
    }

    IEnumerator<Wait> SkipOnTap()
    {
        yield return Wait.NextFrame;
        while (!Touches.Began) yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        StopGoalReplay();
    }

    /// <summary>The objects end their playback in the next frame, and then no repetition follows.</summary>
    public void StopGoalReplay()
    {
        repetitions = SCPublicParams.Instance.AMMOUNT_OF_GOAL_REPLAYS;
        OnStopPlaybackCallback.Raise();
        LeaveGoalReplay();
        SCEvents.Notify(SCEventTypes.GoalReplayFinished);
    }

    void OnGoalPlaybackFinished()
    {
        OnStopPlaybackCallback.Raise();
        Clock.Scale = 1;
        if (repetitions < SCPublicParams.Instance.AMMOUNT_OF_GOAL_REPLAYS - 1)
        {
            repetitions++;
            GoalPlayback(repetition: true);
        }
        else EndGoalReplay();
    }

    void EndGoalReplay()
    {
        Playing = false;
        LeaveGoalReplay();
        SCEvents.Notify(SCEventTypes.GoalReplayFinished);
        AIManager.Instance.EnemyGoalkeeper?.EnableColliders();
    }

    void LeaveGoalReplay()
    {
        IsShowingGoal = false;
        StopRoutines(nameof(SkipOnTap));
        Clock.Scale = 1;
        ZVCamera.Instance.GoalReplayMode(false);
    }
}
