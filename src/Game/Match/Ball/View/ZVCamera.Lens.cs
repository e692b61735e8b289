namespace Game.Match.Ball;

/// <summary>How wide the view is.</summary>
public sealed partial class ZVCamera
{
    /// <summary>The share of the way to the wanted width that is made in a second.</summary>
    const float ViewRate = 4;

    /// <summary>The share of the usual view that a corner gets: those who wait for it are thirty metres away.</summary>
    public float CornerNarrowing { get; set; } = 1;

    /// <summary>In every frame: unlike a place, a field of view is not smoothed between two physics steps.</summary>
    void AdjustLens(float seconds)
    {
        if (CurrentMode == CameraMode.CELEBRATION) CurrentFov = Mix(CurrentFov, FovOnScorer(), seconds * ViewRate);
        else if (IsDuelOn) CurrentFov = Mix(CurrentFov, FovOnDuel(), seconds * ViewRate);
        else if (UseCurves && FovByPitch) CurrentFov = Mix(CurrentFov, Math.Max(FovByCurves(), FovForSwipe()), seconds * ViewRate);
        Camera.FieldOfView = CurrentFov;
    }

    float FovByCurves()
    {
        if (CameraInputZoom.FovByPitch is not { } share) return CurrentFov;
        var widening = CameraInputZoom.WideningByDistance?.At(CurrentZoom) ?? 1;
        return BaseFov * share.At(BasePitch) * widening * (IsCornerAwaited ? CornerNarrowing : 1);
    }

    static bool IsCornerAwaited => AIManager.InstanceOrNone?.AgentWithBall.OrNone() is
        { CurrentAgentStatus: Agent.AgentStatus.SPECIAL_SHOOT, SpecialShootType: ActionPoint.ShotType.CORNER };

    /// <summary>Close to the goal, or in a narrow window, the usual view would cut off what a swipe may be aimed at.</summary>
    float FovForSwipe()
    {
        if (CurrentMode != CameraMode.INTERACTION) return 0;
        // As the view is before the user turns it.
        var view = Turn.Degrees(BasePitch, BaseYaw, 0);
        var eye = CameraTarget.Object.Position - Vector3.Transform(Vector3.UnitZ, view) * CurrentDistance;
        return new Framing(eye, view, Camera.Aspect).FovForSwipe(widestForShot: BaseFov);
    }
}
