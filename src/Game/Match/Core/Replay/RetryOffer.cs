namespace Game.Match.Core;

/// <summary>Offers another try after a failed play, and rewinds the play when the offer is taken.</summary>
sealed class RetryOffer(ReplayMNG replay)
{
    const string LogTag = ReplayMNG.LogTag;
    /// <summary>The screen effect outlasts the rewind a little.</summary>
    const float RewindEffectPart = 1.1f;
    const float CameraStopSeconds = 0.5f;

    public RetryCountdown Countdown { get; } = new();
    public bool IsOpen { get; private set; }
    /// <summary>Retries in this match, and in this play.</summary>
    public int Taken { get; private set; }
    public int TakenInPlay { get; set; }

    static BallController Ball => BallController.Instance;

    public void Open()
    {
        if (SequenceMNG.Instance.Autoplay || !replay.IsAllowed || !replay.HasSavedState)
        {
            EndPlay();
            return;
        }
        IsOpen = true;
        ZVCamera.Instance.StopSmoothly(CameraStopSeconds, 0);
        if (Countdown.Seconds <= 0)
        {
            Take();
            return;
        }
        replay.StopRoutines(nameof(TimeOutAndNotify));
        replay.Run(TimeOutAndNotify());
        SCEvents.Notify(SCEventTypes.ReplayTimeStart);
    }

    IEnumerator<Wait> TimeOutAndNotify()
    {
        Countdown.Restart();
        Debugger.Log(LogTag, "TimeOutAndNotify and started");
        while (!Countdown.IsOver)
        {
            var (before, frame) = (Clock.Real, Clock.FrameNumber);
            yield return Wait.NextFrame;
            Countdown.Pass(Clock.Real - before, stoodStill: Clock.FrameNumber > frame + 1);
        }
        IsOpen = false;
        EndPlay();
        Debugger.Log(LogTag, "TimeOut");
    }

    public void StopCountdown()
    {
        Debugger.Log(LogTag, "TimeOutCancel");
        replay.StopRoutines(nameof(TimeOutAndNotify));
    }

    /// <summary>Everything runs back to where time had stopped, and the user has the ball again.</summary>
    public void Take()
    {
        Taken++;
        TakenInPlay++;
        Debugger.Log(LogTag, $"Launch retry, retryCount: {Taken} | sequenceRetryCount: {TakenInPlay}");
        IsOpen = false;
        Ball.Ball.ResetTrail();
        replay.PlayAll(forward: false, replay.PlayTimeMultiplier);
        ForgetDefenders();
        SCEvents.Notify(SCEventTypes.LaunchRetry);
        ZVCamera.Instance.RewindFX(replay.GetTime(precise: true) / replay.PlayTimeMultiplier * RewindEffectPart);
        SequenceMNG.Instance.ReplayOK();
        StopCountdown();
        if (!replay.HasPlaybacks) replay.OnAllPlaybacksFinished(forward: false);
    }

    public void Refuse()
    {
        Debugger.Log(LogTag, "CancelRetry");
        ForgetDefenders();
        Ball.Ball.MovementMode = BallMovementMode.Out;
        SequenceMNG.Instance.FailInProgress = false;
        IsOpen = false;
        StopCountdown();
        EndPlay();
    }

    /// <summary>The play was ended from outside.</summary>
    public void Forget() => IsOpen = Countdown.IsPaused = false;

    void OnRestoreStatePointReached()
    {
        replay.OnRestoreStateAllCallback.Raise();
        ForgetDefenders();
    }

    public void OnRewindFinished()
    {
        OnRestoreStatePointReached();
        var ai = AIManager.Instance;
        var holder = ai.AgentWithBall.OrNone() ?? ai.LastAgentWithBall;
        if (replay.CurrentReplayMode == ReplayMNG.ReplayMode.NO_ACTIONPOINT)
        {
            // A lost ball may have rolled over a line since, and would stay there.
            Ball.Ball.MovementMode = BallMovementMode.Free;
            Ball.InitAnimationMode(holder, disableCollider: false, movementLerp: 1);
            replay.Playing = false;
        }
        else
        {
            Debugger.Log(LogTag, "Rewind finished, Init ball launch");
            replay.ForgetRecordedTime();
            TimeScaleHelper.Instance.StopTimeInstantly();
            Ball.InitBallLaunch(holder);
            SCEvents.Notify(SCEventTypes.RetryRewindFinished);
        }
        replay.OnStopPlaybackCallback.Raise();
    }

    static void ForgetDefenders() => Ball.BallCatchedByDefender = Ball.BallStoleByDefender = false;

    /// <summary>In training the drill decides how it goes on.</summary>
    static void EndPlay()
    {
        SCEvents.Notify(SCEventTypes.ReplayTimeOut);
        if (!VuruduCore.IsTraining) SequenceMNG.Instance.EndSequence(false);
    }
}
