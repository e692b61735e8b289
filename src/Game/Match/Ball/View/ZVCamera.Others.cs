namespace Game.Match.Ball;

/// <summary>The view of a duel, and handing over to other cameras.</summary>
public sealed partial class ZVCamera
{
    const float DuelZoom = 0.6f, DuelHoldSeconds = 1;

    /// <summary>Before a duel for the ball the view draws near and time slows down. In the tutorial only the view moves.</summary>
    public void FightMinigameMode(float duration, float timeToCP, bool isTutorial)
    {
        SCEvents.Subscribe(SCEventTypes.SequenceEnd, ForgetDuel, once: true);
        Run(PulseZoom(duration / 2, inGameTime: isTutorial));
        if (!isTutorial) Run(SlowForDuel(timeToCP));
    }

    IEnumerator<Wait> PulseZoom(float secondsEachWay, bool inGameTime)
    {
        FovByPitch = false;
        foreach (var share in Ease(secondsEachWay, inGameTime))
        {
            ZoomMultiplier = Mix(1, DuelZoom, share);
            yield return Wait.NextFrame;
        }
        yield return inGameTime ? Wait.GameSeconds(DuelHoldSeconds) : Wait.RealSeconds(DuelHoldSeconds);
        foreach (var share in Ease(secondsEachWay, inGameTime))
        {
            ZoomMultiplier = Mix(DuelZoom, 1, share);
            yield return Wait.NextFrame;
        }
        ZoomMultiplier = 1;
        FovByPitch = true;
    }

    /// <summary>A duel's play can end before its view and pace are back.</summary>
    void ForgetDuel()
    {
        StopRoutines(nameof(PulseZoom));
        StopRoutines(nameof(SlowForDuel));
        ZoomMultiplier = 1;
        FovByPitch = true;
    }

    static IEnumerator<Wait> SlowForDuel(float timeToCP)
    {
        TimeScaleHelper.Instance.Slomo(MinigameController.SLOWMO_TIMESCALE_INIT_TARGET, timeToCP);
        yield return Wait.RealSeconds(timeToCP * 2);
        TimeScaleHelper.Instance.Slomo(MinigameController.SLOWMO_TIMESCALE_END_TARGET, MinigameController.SLOWMO_END_LERPDURATION);
    }

    /// <summary>Plays without the user have a camera of their own that trails the ball.</summary>
    public void AutoplayMode()
    {
        Initialized = Camera.IsEnabled = false;
        if (CameraAutoplay1 is not { } own) return;
        own.Object.Active = own.IsEnabled = true;
        own.Get<FollowTarget>().Init(BallController.Instance.Ball.Object);
    }

    public void HardCutTo(Camera camera, bool on)
    {
        if (on) Initialized = Camera.IsEnabled = false;
        camera.Object.Active = on;
    }

    /// <summary>Switches every camera of the match off.</summary>
    public void TurnOff()
    {
        Initialized = false;
        Camera.IsEnabled = false;
        CameraAutoplay1?.IsEnabled = false;
        foreach (var other in m_replayCameras) other.Get<Camera>().IsEnabled = false;
    }

    /// <summary>A drill is seen like any other play.</summary>
    public void TrainingMode() { }
}
