namespace Game.Match.Ball;

/// <summary>Celebration, duel, goal replays, the view of automatic plays, fades and the picture of a rewind.</summary>
public sealed partial class ZVCamera
{
    const float CelebrationDelay = 2, CelebrationPitch = 2, CelebrationHeight = 1.5f;
    const float DuelZoom = 0.6f, DuelHold = 1, DuelPace = 0.5f;
    const float FadeOutLength = 1.1f, FadeOutHeadStart = 0.1f;

    List<SceneObject> m_replayCameras = [];
    readonly List<int> m_availableCameras = [];
    SceneObject? FXQuad;
    Routine? fadeIn, celebration;
    bool fadingOut, fadingIn;

    /// <summary>After a goal: looks the scorer in the face.</summary>
    public void CelebrationMode(SceneObject agent, bool hardCut)
    {
        celebration = Run(CelebrationRoutine(agent));
        Debugger.Log(LogTag, "Celebration Mode... waiting for Goal Mode  ");
    }

    public void StopCelebrationMode()
    {
        celebration?.Stop();
        celebration = null;
    }

    IEnumerator<Wait> CelebrationRoutine(SceneObject agent)
    {
        halfPath?.Stop();
        yield return Wait.RealSeconds(CelebrationDelay);
        // Ends this routine too, after its last line.
        StopAnimRoutines();
        TimeScaleHelper.Instance.TimeOn();
        if (!agent.Exists()) yield break;

        CurrentMode = CameraMode.CELEBRATION;
        BasePitch = m_cameraSavedState.Pitch = CelebrationPitch;
        UseCurves = false;
        CurrentYaw = m_cameraSavedState.Yaw + 180;
        m_zoomMultiplier = 1;
        Height = CelebrationHeight;
        CameraTarget.Target = agent;
        LeanTowards(null);
        Camera_MoveMask = new(1 / 30f);
        Target_MoveMask = new(0.5f);
        SnapToTargetYawFactor = TargetPos_BlendFactor = CameraPos_BlendFactor = 0;

        var pivot = CameraTarget.Object;
        pivot.Position = (agent.Position + m_cameraSavedState.Target_GlobalOffset) with { Y = 1 };
        pivot.Rotation = Turn.Degrees(CelebrationPitch, CurrentYaw, 0);
        Object.Position = pivot.Position - pivot.Forward * (BaseDistance * m_cameraSavedState.CurrentZoom);
        Object.LookAt(pivot.Position);
    }

    /// <summary>Before a duel for the ball the view draws near and time slows down. In the tutorial only the view moves.</summary>
    public void FightMinigameMode(float duration, float timeToCP, bool isTutorial)
    {
        Run(PulseZoom(duration / 2, isTutorial));
        if (!isTutorial) Run(SlowForDuel(timeToCP));
    }

    IEnumerator<Wait> PulseZoom(float half, bool inGameTime)
    {
        float Now() => inGameTime ? Clock.Game : Clock.Real;
        for (var start = Now(); Now() - start < half;)
        {
            FovByPitch = false;
            ZoomMultiplier = Mix(1, DuelZoom, KMath.EasingInOut_Sin((Now() - start) / half));
            yield return Wait.NextFrame;
        }
        yield return inGameTime ? Wait.GameSeconds(DuelHold) : Wait.RealSeconds(DuelHold);
        for (var start = Now(); Now() - start < half;)
        {
            ZoomMultiplier = Mix(DuelZoom, 1, KMath.EasingInOut_Sin((Now() - start) / half));
            yield return Wait.NextFrame;
        }
        FovByPitch = true;
    }

    static IEnumerator<Wait> SlowForDuel(float timeToCP)
    {
        TimeScaleHelper.Instance.Slomo(DuelPace, timeToCP);
        yield return Wait.RealSeconds(timeToCP * 2);
        TimeScaleHelper.Instance.Slomo(1, 1);
    }

    /// <summary>Shows a goal from another of the replay cameras, or hides them all.</summary>
    public void GoalReplayMode(bool on)
    {
        if (on) { Run(ShowReplayCamera()); return; }
        foreach (var other in m_replayCameras) other.Active = false;
        RefillReplayCameras();
    }

    void RefillReplayCameras()
    {
        m_availableCameras.Clear();
        m_availableCameras.AddRange(Enumerable.Range(0, m_replayCameras.Count));
    }

    IEnumerator<Wait> ShowReplayCamera()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        Initialized = Camera.IsEnabled = false;
        foreach (var other in m_replayCameras) other.Active = false;
        var index = Dice.Whole(0, m_availableCameras.Count);
        if (index < m_availableCameras.Count)
        {
            var chosen = m_replayCameras[m_availableCameras[index]];
            chosen.Active = chosen.Get<Camera>().IsEnabled = true;
        }
        else
        {
            Debugger.Log(LogTag, "Goal Replay camera logic fail, whats going on?");
            Debugger.Log(LogTag, $"index: {index} | avaibleCameras: {m_availableCameras.Count} | replayCameras {m_replayCameras.Count}");
            RefillReplayCameras();
            if (m_replayCameras.Count == 0) yield break;
            m_replayCameras[m_availableCameras[index]].Active = true;
        }
        m_availableCameras.RemoveAt(index);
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

    float FadeAlpha => Fade?.Alpha ?? 0;

    void SetFade(float alpha)
    {
        if (Fade is null) return;
        Fade.Alpha = alpha;
        Fade.Active = alpha > 0;
    }

    /// <summary>The picture appears.</summary>
    public void FadeIn(float time, float delay)
    {
        if (time > 0) fadeIn = Run(FadeInOverTime(time, delay));
        else SetFade(0);
    }

    /// <summary>The picture goes dark, and the camera stands still.</summary>
    public void FadeOut(float time, float delay)
    {
        Initialized = false;
        if (time > 0) Run(FadeOutOverTime(time, delay));
        else SetFade(1);
    }

    IEnumerator<Wait> FadeInOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeIn");
        yield return Wait.RealSeconds(delay);
        var (from, start) = (FadeAlpha, Clock.Real);
        while (fadingOut) yield return Wait.RealSeconds(updateFreq);
        while (!IsTooSlow && Clock.Real - start < time)
        {
            fadingIn = true;
            SetFade(Mix(from, 0, KMath.EasingInOut_Sin((Clock.Real - start) / time)));
            yield return Wait.RealSeconds(updateFreq);
        }
        fadingIn = false;
        SetFade(0);
        fadeIn = null;
        Debugger.Log(LogTag, "End fadeIn");
    }

    IEnumerator<Wait> FadeOutOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeOut");
        yield return Wait.RealSeconds(delay);
        var (from, start) = (FadeAlpha, Clock.Real);
        while (fadingIn) yield return Wait.RealSeconds(updateFreq);
        while (!IsTooSlow && Clock.Real - start < time * FadeOutLength)
        {
            fadingOut = true;
            SetFade(Mix(from - FadeOutHeadStart, 1, KMath.EasingInOut_Sin((Clock.Real - start) / (time * FadeOutLength))));
            yield return Wait.RealSeconds(updateFreq);
        }
        if (IsTooSlow) SetFade(1);
        fadingOut = false;
        Debugger.Log(LogTag, "End fadeOut");
    }

    /// <summary>The picture of a rewind: a veil over the view until the ball is ready again.</summary>
    public void RewindFX(float duration)
    {
        Run(ShowRewind(duration));
        SCEvents.Subscribe(SCEventTypes.BallReadyToLaunch, StopRewindFX);
    }

    IEnumerator<Wait> ShowRewind(float duration)
    {
        FXQuad ??= Find("Quad");
        FXQuad.Active = true;
        var color = FXQuad.Get<KTweenMaterialParam>();
        color.Duration = duration;
        color.Play();
        for (var start = Clock.Real; Clock.Real - start < duration;)
        {
            Material.Globals.Set("_RealTime", Clock.Real);
            yield return Wait.NextFrame;
        }
        StopRewindFX();
    }

    void StopRewindFX()
    {
        FXQuad?.Active = false;
        SCEvents.Unsubscribe(SCEventTypes.BallReadyToLaunch, StopRewindFX);
    }
}
