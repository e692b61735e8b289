namespace Game.Match.Ball;

/// <summary>The view of a duel, and handing over to other cameras.</summary>
public sealed partial class ZVCamera
{
    const float DuelZoom = 0.6f, DuelHoldSeconds = 1;
    /// <summary>Degrees downwards, and metres: the pivot's height, and what the picture shows from its lower to its upper edge.</summary>
    const float DuelPitch = 13, DuelHeight = 1.5f, DuelSpan = 6.8f;
    /// <summary>Metres before his kick at which the view lets go of a fighter, to be ready for the swipe.</summary>
    const float DuelEndsBeforeKick = 6;

    /// <summary>The play's first footballer runs to a duel or fights it, also after a rewind.</summary>
    static bool IsDuelOn => SequenceMNG.Instance.StartAgent.OrNone()?.Get<Agent>() is { LastExecutedActionPoint: null } starter
        && starter.SavedNextPoint.ControlPoint is { Minigame: not null, Action: { } kick }
        && Vector3.Distance(starter.Object.Position, kick.Object.Position) > DuelEndsBeforeKick;

    /// <summary>Low behind the two, in place of what the zoom's curves say.</summary>
    void FollowDuel()
    {
        m_cameraSavedState.Pitch = BasePitch = Mix(BasePitch, DuelPitch, updateFreq * CurveRate);
        m_cameraSavedState.Height = Height = Mix(Height, DuelHeight, updateFreq * CurveRate);
    }

    void TakeDuelView()
    {
        BasePitch = DuelPitch;
        Height = DuelHeight;
        fov = Lens.FovToShow(DuelSpan, BaseDistance * CurrentZoom);
    }

    float FovOnDuel() => Lens.FovToShow(DuelSpan, CurrentDistance);

    /// <summary>Before a duel for the ball the view draws near and time slows down. In the tutorial only the view moves.</summary>
    public void FightMinigameMode(float duration, float timeToCP, bool isTutorial)
    {
        SCEvents.Subscribe(SCEventTypes.SequenceEnd, ForgetDuel, once: true);
        Run(PulseZoom(duration / 2, inGameTime: isTutorial));
        if (!isTutorial) Run(SlowForDuel(timeToCP));
    }

    IEnumerator<Wait> PulseZoom(float secondsEachWay, bool inGameTime)
    {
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
    }

    /// <summary>A duel's play can end before its view and pace are back.</summary>
    void ForgetDuel()
    {
        StopRoutines(nameof(PulseZoom));
        StopRoutines(nameof(SlowForDuel));
        ZoomMultiplier = 1;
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
        own.Get<AutoplayDirector>().Begin();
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
