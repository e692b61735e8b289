namespace Game.Match.Ball;

/// <summary>How wide the view is.</summary>
public sealed partial class ZVCamera
{
    /// <summary>The share of the way to the wanted width that is made in a second.</summary>
    const float ViewRate = 4;
    /// <summary>From the goal's middle to a little beyond a post, at the height of the bar.</summary>
    static readonly Vector3 besidePost = new(4.2f, 2.44f, 0);

    /// <summary>The share of the usual view that a corner gets: those who wait for it are thirty metres away.</summary>
    public float CornerNarrowing { get; set; } = 1;

    /// <summary>In every frame: unlike a place, a field of view is not smoothed between two physics steps.</summary>
    void AdjustLens(float seconds)
    {
        if (CurrentMode == CameraMode.CELEBRATION) CurrentFov = Mix(CurrentFov, FovOnScorer(), seconds * ViewRate);
        else if (IsDuelOn) CurrentFov = Mix(CurrentFov, FovOnDuel(), seconds * ViewRate);
        else if (UseCurves && FovByPitch) CurrentFov = Mix(CurrentFov, Math.Max(FovByCurves(), FovForBothPosts()), seconds * ViewRate);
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

    /// <summary>Close to the goal, or in a narrow window, the usual view would cut off the corners that a shot is aimed at.</summary>
    float FovForBothPosts()
    {
        if (CurrentMode != CameraMode.INTERACTION || BallController.Instance.AllowPass) return 0;
        // As the view is before the user turns it.
        var view = Turn.Degrees(BasePitch, BaseYaw, 0);
        var eye = CameraTarget.Object.Position - Vector3.Transform(Vector3.UnitZ, view) * CurrentDistance;
        var goal = AIManager.Instance.GoalCenterReference.Position - eye;
        return Math.Max(FovToReach(goal + besidePost), FovToReach(goal + besidePost with { X = -besidePost.X }));

        float FovToReach(Vector3 fromEye)
        {
            var seen = Vector3.Transform(fromEye, Quaternion.Inverse(view));
            return Math.Min(Lens.FovToShow(2 * MathF.Abs(seen.X) / Camera.Aspect, seen.Z), BaseFov);
        }
    }
}
