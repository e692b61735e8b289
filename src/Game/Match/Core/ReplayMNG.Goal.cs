namespace Game.Match.Core;

/// <summary>Shows a goal again, several times from different places.</summary>
public sealed partial class ReplayMNG
{
    /// <summary>The first frames jump the ball back to the start. Its trail begins after them.</summary>
    const int FramesWithoutTrail = 4;
    const float LongestWaitForRecording = 2;

    int repetitions, m_goalFrame;

    /// <summary>Game time between the end of the celebration and the first replay.</summary>
    public float SecondsBeforeReplay { get; set; } = 2;
    public bool IsShowingGoal { get; private set; }
    /// <summary>Which showing of the goal runs, from 0.</summary>
    public int Repetition => repetitions;
    /// <summary>How far this showing has got, 0 to 1.</summary>
    public float GoalProgress { get; private set; }

    public void GoalScored()
    {
        m_goalFrame = recordedDeltaTime.Count;
        if (m_enabled) Run(PlayGoal());
    }

    IEnumerator<Wait> PlayGoal()
    {
        yield return Wait.GameSeconds(SecondsBeforeReplay);
        // After a celebration that was tapped away the ball may not even lie in the net yet.
        for (var start = Clock.Game; CurrentlyRecording && Clock.Game - start < LongestWaitForRecording;) yield return Wait.NextFrame;
        GoalPlayback(repetition: false);
        if (!VuruduCore.CantSkipGoalReplay && Playing) Run(SkipOnTap());
    }

    void GoalPlayback(bool repetition)
    {
        if (!repetition) repetitions = 0;
        IsShowingGoal = true;
        GoalProgress = 0;
        BallController.Instance.Ball.ResetTrail();
        PlayAll(forward: true, timeMultiplier: 1);
        StopTrail();
        Run(DrawTrail());
        ZVCamera.Instance.GoalReplayMode(true);
        AIManager.Instance.EnemyGoalkeeper?.DisableColliders();
        // Nobody will report an end when there was nobody to record.
        if (m_recordableCount == 0) EndGoalReplay();
    }

    /// <summary>The clock runs faster where the play was slowed. The ball's trail gets shorter towards the goal.</summary>
    IEnumerator<Wait> DrawTrail()
    {
        Clock.Scale = 1;
        yield return Wait.NextFrame;
        var tuning = SCPublicParams.Instance;
        var trail = BallController.Instance.Ball.BallTrailRenderer;
        for (var i = 1; i < recordedTimeScale.Count; i++)
        {
            GoalProgress = i / (recordedTimeScale.Count - 1f);
            Clock.Scale = 1 / recordedTimeScale[i];
            if (i >= FramesWithoutTrail)
            {
                trail.IsEnabled = true;
                var part = Math.Min(i / (float)Math.Max(m_goalFrame, 1), 1);
                trail.Seconds = float.Lerp(tuning.BALL_TRAIL_MAX_TIME, tuning.BALL_TRAIL_MIN_TIME, part);
            }
            yield return Wait.NextFrame;
        }
        yield return Wait.NextFrame;
        Clock.Scale = 1;
    }

    void StopTrail()
    {
        StopRoutines(nameof(DrawTrail));
        Clock.Scale = 1;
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
        StopTrail();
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
        StopTrail();
        ZVCamera.Instance.GoalReplayMode(false);
    }
}
