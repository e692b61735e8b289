namespace Game.Match.Ball;

/// <summary>A moment after a goal, cuts to the scorer and looks him in the face.</summary>
public sealed class CelebrationView : CameraMove
{
    /// <summary>Real seconds for which the view stays on the ball in the net.</summary>
    const float Delay = 2;
    /// <summary>Degrees.</summary>
    const float Pitch = 2, NarrowestFov = 7, WidestFov = 60;
    /// <summary>The pivot's height in metres: at the cut, and afterwards.</summary>
    const float CutHeight = 1, Height = 1.5f;
    /// <summary>The move masks of camera and pivot while they trail him.</summary>
    const float CameraFreedom = 1 / 30f, PivotFreedom = 0.5f;

    /// <summary>
    /// Where the camera may wait for the scorer, in metres from the end of his run: to his right, up, and ahead of him. Of places from
    /// which as much of his run is seen it takes the first.
    /// </summary>
    static readonly Vector3[] placesAtEndOfRun = [new(2.5f, 1.4f, 7), new(-2.5f, 1.4f, 7), new(6, 1.4f, 5), new(-6, 1.4f, 5)];
    /// <summary>Points of his run at which it looks for men in the way, and how many metres off the line of sight one must stand.</summary>
    const int PointsOfRun = 10;
    const float RoomToSee = 0.7f;
    /// <summary>Keeps the camera inside the advertising boards.</summary>
    static readonly Vector3 farthestPlace = new(32, 10, 49);

    /// <summary>
    /// Metres from the lower to the upper edge of the picture at the scorer's distance, for a camera that waits where he runs to.
    /// With 0 it trails him instead, from the side of the goal.
    /// </summary>
    public float Span { get; set; }

    public void Begin(SceneObject scorer)
    {
        Run(CelebrationRoutine(scorer));
        Debugger.Log(LogTag, "Celebration Mode... waiting for Goal Mode  ");
    }

    /// <summary>However far the scorer is, the lens keeps him large.</summary>
    public float FovOnScorer() => Span == 0
        ? View.CurrentFov
        : Math.Clamp(Lens.FovToShow(Span, Vector3.Distance(Object.Position, Pivot.Position)), NarrowestFov, WidestFov);

    IEnumerator<Wait> CelebrationRoutine(SceneObject scorer)
    {
        // Before the cut he may have come to the end of his run, and then nothing else tells where he came from.
        var start = scorer.Position;
        Get<ShotView>().CancelSlowMotion();
        yield return Wait.RealSeconds(Delay);
        Get<ShotView>().StopRoutines();
        // This stops the present routine too, but a routine always finishes the step that it is in.
        View.StopAnimRoutines();
        TimeScaleHelper.Instance.TimeOn();
        if (!scorer.Exists()) yield break;
        Follow(scorer);
        CutTo(scorer, start);
    }

    void Follow(SceneObject scorer)
    {
        var memory = Get<CameraMemory>();
        Get<ReceiverView>().ResetZoom();
        View.CurrentMode = CameraMode.CELEBRATION;
        View.UseCurves = false;
        View.BasePitch = memory.m_cameraSavedState.Pitch = Pitch;
        View.CurrentYaw = memory.m_cameraSavedState.Yaw + 180;
        View.Height = Height;
        View.CameraTarget.Target = scorer;
        View.CameraTarget.LeanTowards(null);
        View.Camera_MoveMask = new(CameraFreedom);
        View.Target_MoveMask = new(PivotFreedom);
        View.SnapToTargetYawFactor = View.TargetPos_BlendFactor = View.CameraPos_BlendFactor = 0;
    }

    void CutTo(SceneObject scorer, Vector3 start)
    {
        var saved = Get<CameraMemory>().m_cameraSavedState;
        Pivot.Position = (scorer.Position + saved.Target_GlobalOffset) with { Y = CutHeight };
        Pivot.Rotation = Turn.Degrees(Pitch, View.CurrentYaw, 0);
        Object.Position = Pivot.Position - Pivot.Forward * (View.BaseDistance * saved.CurrentZoom);
        if (Span > 0 && scorer.GetOrNone<Agent>() is { Celebrating: true } runner) WaitAtEndOfRun(runner, start);
        Object.LookAt(Pivot.Position);
        View.Camera.FieldOfView = View.CurrentFov = FovOnScorer();
    }

    void WaitAtEndOfRun(Agent scorer, Vector3 start)
    {
        var end = scorer.CelebrationTarget;
        var run = Turn.Towards(end - start);
        Object.Position = placesAtEndOfRun
            .Select(place => Vector3.Clamp(end + Vector3.Transform(place, run), -farthestPlace, farthestPlace))
            .MinBy(eye => HiddenPoints(eye, scorer));
        View.Camera_MoveMask = Vector3.Zero;
        View.Target_MoveMask = Vector3.One;
    }

    /// <summary>At how many points of the run that is still before him somebody would stand between him and the camera.</summary>
    static int HiddenPoints(Vector3 eye, Agent scorer) => Enumerable.Range(0, PointsOfRun + 1).Count(number =>
    {
        var point = Vector3.Lerp(scorer.Object.Position, scorer.CelebrationTarget, (float)number / PointsOfRun);
        return AIManager.Instance.Everybody.Any(man => man != scorer && IsBetween(eye, point, man.Object.Position));
    });

    static bool IsBetween(Vector3 eye, Vector3 point, Vector3 man)
    {
        var sight = (point - eye) with { Y = 0 };
        var toMan = (man - eye) with { Y = 0 };
        var share = Vector3.Dot(toMan, sight) / sight.LengthSquared();
        return share is > 0 and < 1 && (toMan - sight * share).Length() < RoomToSee;
    }
}
