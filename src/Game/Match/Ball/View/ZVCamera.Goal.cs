namespace Game.Match.Ball;

/// <summary>After a goal: the celebration, and the cameras that show it again.</summary>
public sealed partial class ZVCamera
{
    /// <summary>Real seconds for which the view stays on the ball in the net.</summary>
    const float CelebrationDelay = 2;
    const float CelebrationPitch = 2, CelebrationHeight = 1.5f, CelebrationCutHeight = 1;
    const float CelebrationCameraFreedom = 1 / 30f, CelebrationTargetFreedom = 0.5f;
    /// <summary>Where the camera waits for the scorer, in metres from the end of his run: to his right, up, and ahead of him.</summary>
    static readonly Vector3 placeAtEndOfRun = new(2.5f, 1.4f, 7);
    /// <summary>It stays before the boards.</summary>
    static readonly Vector3 farthestPlace = new(32, 10, 49);
    const float NarrowestCelebrationFov = 7, WidestCelebrationFov = 60;

    readonly List<int> m_availableCameras = [];
    List<SceneObject> m_replayCameras = [];

    /// <summary>Metres from the lower to the upper edge of the picture where the scorer is, for a camera that waits where he runs to.
    /// With 0 it trails him instead, from the side of the goal.</summary>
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
        Object.Position = pivot.Position - pivot.Forward * (BaseDistance * m_cameraSavedState.CurrentZoom);
        if (CelebrationSpan > 0 && scorer.GetOrNone<Agent>() is { Celebrating: true } runner) WaitFor(runner);
        Object.LookAt(pivot.Position);
        Camera.FieldOfView = CurrentFov = FovOnScorer();
    }

    void WaitFor(Agent scorer)
    {
        var run = Turn.Towards(scorer.CelebrationTarget - scorer.Object.Position);
        Object.Position = Vector3.Clamp(scorer.CelebrationTarget + Vector3.Transform(placeAtEndOfRun, run), -farthestPlace, farthestPlace);
        Camera_MoveMask = Vector3.Zero;
        Target_MoveMask = Vector3.One;
    }

    /// <summary>However far the scorer is, the lens keeps him large.</summary>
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
