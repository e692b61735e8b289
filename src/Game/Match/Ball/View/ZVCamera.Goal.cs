namespace Game.Match.Ball;

/// <summary>After a goal: the celebration, and the cameras that show it again.</summary>
public sealed partial class ZVCamera
{
    /// <summary>Real seconds for which the view stays on the ball in the net.</summary>
    const float CelebrationDelay = 2;
    const float CelebrationPitch = 2, CelebrationHeight = 1.5f, CelebrationCutHeight = 1;
    const float CelebrationCameraFreedom = 1 / 30f, CelebrationTargetFreedom = 0.5f;
    /// <summary>The camera stays on the pitch: behind the goal line are net and boards.</summary>
    const float CelebrationMostZ = 43.5f;
    const float NarrowestCelebrationFov = 10, WidestCelebrationFov = 60;

    readonly List<int> m_availableCameras = [];
    List<SceneObject> m_replayCameras = [];

    /// <summary>Metres from the lower to the upper edge of the picture where the scorer is. 0 leaves the field of view alone.</summary>
    public float CelebrationSpan { get; set; }

    /// <summary>Cuts to the scorer and looks him in the face.</summary>
    public void CelebrationMode(SceneObject agent, bool hardCut)
    {
        Run(CelebrationRoutine(agent));
        Debugger.Log(LogTag, "Celebration Mode... waiting for Goal Mode  ");
    }

    public void StopCelebrationMode() => StopRoutines(nameof(CelebrationRoutine));

    IEnumerator<Wait> CelebrationRoutine(SceneObject agent)
    {
        StopRoutines(nameof(slomo));
        yield return Wait.RealSeconds(CelebrationDelay);
        StopShotRoutines();
        // Ends this routine too, after its last line.
        StopAnimRoutines();
        TimeScaleHelper.Instance.TimeOn();
        if (!agent.Exists()) yield break;
        FollowScorer(agent);
        CutToScorer(agent);
    }

    void FollowScorer(SceneObject scorer)
    {
        CurrentMode = CameraMode.CELEBRATION;
        BasePitch = m_cameraSavedState.Pitch = CelebrationPitch;
        UseCurves = false;
        CurrentYaw = m_cameraSavedState.Yaw + 180;
        m_zoomMultiplier = 1;
        Height = CelebrationHeight;
        CameraTarget.Target = scorer;
        LeanTowards(null);
        Camera_MoveMask = new(CelebrationCameraFreedom);
        Target_MoveMask = new(CelebrationTargetFreedom);
        SnapToTargetYawFactor = TargetPos_BlendFactor = CameraPos_BlendFactor = 0;
    }

    void CutToScorer(SceneObject scorer)
    {
        var pivot = CameraTarget.Object;
        pivot.Position = (scorer.Position + m_cameraSavedState.Target_GlobalOffset) with { Y = CelebrationCutHeight };
        pivot.Rotation = Turn.Degrees(CelebrationPitch, CurrentYaw, 0);
        Object.Position = OnThePitch(pivot.Position - pivot.Forward * (BaseDistance * m_cameraSavedState.CurrentZoom));
        Object.LookAt(pivot.Position);
        Camera.FieldOfView = CurrentFov = FovOnScorer();
    }

    static Vector3 OnThePitch(Vector3 place) => place with { Z = Math.Min(place.Z, CelebrationMostZ) };

    /// <summary>The camera trails far behind a scorer who runs off. Its lens keeps him large.</summary>
    float FovOnScorer()
    {
        if (CelebrationSpan == 0) return CurrentFov;
        var distance = Vector3.Distance(Object.Position, CameraTarget.Object.Position);
        return Math.Clamp(Lens.FovToShow(CelebrationSpan, distance), NarrowestCelebrationFov, WidestCelebrationFov);
    }

    /// <summary>Shows a goal from another of the replay cameras, or hides them all.</summary>
    public void GoalReplayMode(bool on)
    {
        if (on)
        {
            Run(ShowReplayCamera());
            return;
        }
        StopRoutines(nameof(ShowReplayCamera));
        HideReplayCameras();
        RefillReplayCameras();
    }

    void HideReplayCameras()
    {
        foreach (var other in m_replayCameras) other.Active = false;
    }

    void RefillReplayCameras()
    {
        m_availableCameras.Clear();
        m_availableCameras.AddRange(Enumerable.Range(0, m_replayCameras.Count));
    }

    /// <summary>Waits until everybody is back at the start of the recording. No camera comes twice while another is left.</summary>
    IEnumerator<Wait> ShowReplayCamera()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        Initialized = Camera.IsEnabled = false;
        HideReplayCameras();
        if (m_availableCameras.Count > 0)
        {
            UseReplayCamera(Dice.Whole(0, m_availableCameras.Count));
            yield break;
        }
        Debugger.Log(LogTag, "Goal Replay camera logic fail, whats going on?");
        Debugger.Log(LogTag, $"index: 0 | avaibleCameras: 0 | replayCameras {m_replayCameras.Count}");
        RefillReplayCameras();
        if (m_replayCameras.Count > 0) UseReplayCamera(0);
    }

    void UseReplayCamera(int index)
    {
        var chosen = m_replayCameras[m_availableCameras[index]];
        chosen.Active = chosen.Get<Camera>().IsEnabled = true;
        m_availableCameras.RemoveAt(index);
    }
}
