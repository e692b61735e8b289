namespace Game.Match.Core;

/// <summary>Shows a goal again, several times from different places.</summary>
public sealed partial class ReplayMNG
{
    /// <summary>Game time between the end of the celebration and the first replay.</summary>
    const float SecondsBeforeReplay = 2;
    /// <summary>The first frames jump the ball back to the start. Its trail begins after them.</summary>
    const int FramesWithoutTrail = 4;

    int repetitions, m_goalFrame;

    public void GoalScored()
    {
        m_goalFrame = recordedDeltaTime.Count;
        if (m_enabled) Run(PlayGoal());
    }

    IEnumerator<Wait> PlayGoal()
    {
        yield return Wait.GameSeconds(SecondsBeforeReplay);
        StopRecordingAll();
        GoalPlayback(repetition: false);
        if (!VuruduCore.CantSkipGoalReplay && Playing) Run(SkipOnTap());
    }

    void GoalPlayback(bool repetition)
    {
        if (!repetition) repetitions = 0;
        var trail = BallTrail;
        trail.Seconds = 0;
        trail.Clear();
        PlayAll(forward: true, timeMultiplier: 1);
        StopTrail();
        Run(DrawTrail());
        ZVCamera.Instance.GoalReplayMode(true);
        AIManager.Instance.EnemyGoalkeeper?.DisableColliders();
        // Nobody will report an end when there was nobody to record.
        if (m_recordableCount == 0) EndGoalReplay();
    }

    /// <summary>A moment that was slowed in the play runs faster here. The ball's trail gets shorter towards the goal.</summary>
    IEnumerator<Wait> DrawTrail()
    {
        Clock.Scale = 1;
        yield return Wait.NextFrame;
        var (longest, shortest) = (SCPublicParams.Instance.BALL_TRAIL_MAX_TIME, SCPublicParams.Instance.BALL_TRAIL_MIN_TIME);
        var trail = BallTrail;
        for (var i = 1; i < recordedTimeScale.Count; i++)
        {
            Clock.Scale = recordedTimeScale[i] > 0 ? 1 / recordedTimeScale[i] : 1;
            if (i >= FramesWithoutTrail)
            {
                trail.IsEnabled = true;
                trail.Seconds = float.Lerp(longest, shortest, Math.Clamp(i / (float)m_goalFrame, 0, 1));
            }
            yield return Wait.NextFrame;
        }
        yield return Wait.NextFrame;
        Clock.Scale = 1;
    }

    static Trail BallTrail => BallController.Instance.Ball.Get<Trail>();

    void StopTrail() => StopRoutines(nameof(DrawTrail));

    IEnumerator<Wait> SkipOnTap()
    {
        do yield return Wait.NextFrame; while (!Touches.Began);
        yield return Wait.NextFrame;
        StopGoalReplay();
    }

    /// <summary>The objects end their playback in the next frame, and then no repetition follows.</summary>
    public void StopGoalReplay()
    {
        repetitions = SCPublicParams.Instance.AMMOUNT_OF_GOAL_REPLAYS;
        StopRoutines(nameof(SkipOnTap));
        Run(EndPlaying(goalReplay: true));
        OnStopPlaybackCallback.Raise();
        ZVCamera.Instance.GoalReplayMode(false);
        StopTrail();
        Clock.Scale = 1;
        SCEvents.Notify(SCEventTypes.GoalReplayFinished);
    }

    IEnumerator<Wait> EndPlaying(bool goalReplay)
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        if (!goalReplay) BallController.Instance.InitBallLaunch(AIManager.Instance.AgentWithBall);
        Playing = false;
    }

    void OnGoalPlaybackFinished()
    {
        OnStopPlaybackCallback.Raise();
        StopTrail();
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
        StopRoutines(nameof(SkipOnTap));
        Playing = false;
        ZVCamera.Instance.GoalReplayMode(false);
        SCEvents.Notify(SCEventTypes.GoalReplayFinished);
        AIManager.Instance.EnemyGoalkeeper?.EnableColliders();
    }
}
