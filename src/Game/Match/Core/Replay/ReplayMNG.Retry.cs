namespace Game.Match.Core;

// Offers another try after a failure, and rewinds the play for it.
public sealed partial class ReplayMNG
{
    /// <summary>The screen effect outlasts the rewind a little.</summary>
    const float RewindEffectPart = 1.1f;
    const float CameraStopSeconds = 0.5f;

    readonly RetryCountdown countdown = new();

    /// <summary>A retry is being offered.</summary>
    public bool ReplayOn { get; private set; }
    /// <summary>Real seconds for which a retry is offered. 0 retries at once and for free.</summary>
    public float MaxReplayTime { get => countdown.Seconds; set => countdown.Seconds = value; }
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
        countdown.Restart();
        Debugger.Log(LogTag, "TimeOutAndNotify and started");
        while (!countdown.IsOver)
        {
            var before = Clock.Real;
            yield return Wait.NextFrame;
            countdown.Pass(Clock.Real - before);
        }
        ReplayOn = false;
        SCEvents.Notify(SCEventTypes.ReplayTimeOut);
        EndFailedPlay();
        Debugger.Log(LogTag, "TimeOut");
    }

    public float GetNormalizedRemainingTimeout() => countdown.ShareLeft;
    public void PauseRetryTimeout() => countdown.IsPaused = true;
    public void ResumeRetryTimeOut() => countdown.IsPaused = false;
    public void ResetRetryTimeOut() => countdown.Restart();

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
        if (!HasPlaybacks) OnAllPlaybacksFinished(forward: false);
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
}
