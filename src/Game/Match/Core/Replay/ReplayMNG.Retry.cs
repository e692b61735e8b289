namespace Game.Match.Core;

/// <summary>Offers another try after a failure, and takes the play back to it.</summary>
public sealed partial class ReplayMNG
{
    /// <summary>The screen effect outlasts the rewind a little.</summary>
    const float RewindEffectPart = 1.1f;
    const float CameraStopSeconds = 0.5f;

    float m_timeStartTimeOut;
    bool m_retryTimeoutPaused, m_applicationPaused, isMinimised;

    /// <summary>A retry is being offered.</summary>
    public bool ReplayOn { get; private set; }
    /// <summary>Real seconds for which a retry is offered. 0 retries at once and for free.</summary>
    public float MaxReplayTime { get; set; } = 2;
    /// <summary>Keeps MaxReplayTime while the tutorial's duel sets it to 0.</summary>
    public float SavedMaxReplayTime { get; set; }
    /// <summary>Retries in this match, and in this play.</summary>
    public int RetryCount { get; private set; }
    public int SequenceRetryCount { get; private set; }

    public void StartReplayTime()
    {
        if (SequenceMNG.Instance.Autoplay || !m_enabled)
        {
            SCEvents.Notify(SCEventTypes.ReplayTimeOut);
            EndFailedPlay();
            return;
        }
        ReplayOn = true;
        ZVCamera.Instance.StopSmoothly(CameraStopSeconds, 0);
        if (MaxReplayTime <= 0)
        {
            LaunchRetry();
            return;
        }
        StopRoutines(nameof(TimeOutAndNotify));
        Run(TimeOutAndNotify());
        SCEvents.Notify(SCEventTypes.ReplayTimeStart);
    }

    IEnumerator<Wait> TimeOutAndNotify()
    {
        m_timeStartTimeOut = Clock.Real;
        Debugger.Log(LogTag, "TimeOutAndNotify and started");
        while (Clock.Real <= m_timeStartTimeOut + MaxReplayTime)
        {
            var before = Clock.Real;
            yield return Wait.NextFrame;
            if (m_applicationPaused || m_retryTimeoutPaused) m_timeStartTimeOut += Clock.Real - before;
            m_applicationPaused = isMinimised;
            m_timeStartTimeOut = Math.Min(m_timeStartTimeOut, Clock.Real);
        }
        ReplayOn = false;
        SCEvents.Notify(SCEventTypes.ReplayTimeOut);
        EndFailedPlay();
        Debugger.Log(LogTag, "TimeOut");
    }

    /// <summary>1 at the start of the offer, 0 at its end, and below that afterwards.</summary>
    public float GetNormalizedRemainingTimeout() =>
        MaxReplayTime > 0 ? (m_timeStartTimeOut + MaxReplayTime - Clock.Real) / MaxReplayTime : 0;

    public void PauseRetryTimeout() => m_retryTimeoutPaused = true;
    public void ResumeRetryTimeOut() => m_retryTimeoutPaused = false;
    public void ResetRetryTimeOut() => m_timeStartTimeOut = Clock.Real;

    public void TimeOutCancel()
    {
        Debugger.Log(LogTag, "TimeOutCancel");
        StopRoutines(nameof(TimeOutAndNotify));
    }

    /// <summary>Takes the offer: everything runs back to where time had stopped, and the user has the ball again.</summary>
    public void LaunchRetry()
    {
        RetryCount++;
        SequenceRetryCount++;
        Debugger.Log(LogTag, $"Launch retry, retryCount: {RetryCount} | sequenceRetryCount: {SequenceRetryCount}");
        ReplayOn = false;
        BallController.Instance.Ball.ResetTrail();
        PlayAll(forward: false, PlayTimeMultiplier);
        ForgetDefenders();
        SCEvents.Notify(SCEventTypes.LaunchRetry);
        ZVCamera.Instance.RewindFX(GetTime(precise: true) / PlayTimeMultiplier * RewindEffectPart);
        SequenceMNG.Instance.ReplayOK();
        TimeOutCancel();
        if (m_recordableCount == 0) OnAllPlaybacksFinished(forward: false);
    }

    public void CancelRetry()
    {
        Debugger.Log(LogTag, "CancelRetry");
        ForgetDefenders();
        BallController.Instance.Ball.MovementMode = BallMovementMode.Out;
        SequenceMNG.Instance.FailInProgress = false;
        ReplayOn = false;
        TimeOutCancel();
        SCEvents.Notify(SCEventTypes.ReplayTimeOut);
        EndFailedPlay();
    }

    void OnRewindFinished()
    {
        OnRestoreStateAllCallback.Raise();
        ForgetDefenders();
        var ai = AIManager.Instance;
        var holder = ai.AgentWithBall.OrNone() ?? ai.LastAgentWithBall;
        if (CurrentReplayMode == ReplayMode.NO_ACTIONPOINT)
        {
            BallController.Instance.InitAnimationMode(holder, disableCollider: false, movementLerp: 1);
            Playing = false;
        }
        else
        {
            Debugger.Log(LogTag, "Rewind finished, Init ball launch");
            ForgetRecordedTime();
            TimeScaleHelper.Instance.StopTimeInstantly();
            BallController.Instance.InitBallLaunch(holder);
            SCEvents.Notify(SCEventTypes.RetryRewindFinished);
        }
        OnStopPlaybackCallback.Raise();
    }

    static void ForgetDefenders()
    {
        var ball = BallController.Instance;
        ball.BallCatchedByDefender = ball.BallStoleByDefender = false;
    }

    /// <summary>In training the drill decides how it goes on.</summary>
    static void EndFailedPlay()
    {
        if (!VuruduCore.IsTraining) SequenceMNG.Instance.EndSequence(false);
    }

    /// <summary>A minimised window does not use up the offer, whether frames go on meanwhile or not.</summary>
    void OnApplicationPause(bool paused)
    {
        isMinimised = paused;
        if (paused && ReplayOn) m_applicationPaused = true;
    }
}
