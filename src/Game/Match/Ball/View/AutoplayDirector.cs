namespace Game.Match.Ball;

/// <summary>
/// Makes an automatic play easy to follow. It keeps the camera behind the ball and facing the goal, as close as the two allow, and
/// shows the shot in slow motion from where it was struck.
/// </summary>
public sealed class AutoplayDirector : Component
{
    /// <summary>Metres from the ball to the camera.</summary>
    const float Behind = 11, Above = 7.5f;
    /// <summary>Metres. It faces a point this far behind the goal, so that a cross does not swing it round.</summary>
    const float BehindGoal = 6;
    /// <summary>Metres that stay free beside the ball and the posts.</summary>
    const float BallRoom = 2.2f, GoalRoom = 1.7f;
    /// <summary>
    /// The share of the way from the ball to the goal at which the picture has its middle. After the shot the goal moves down, to
    /// make room for the headline and the fans.
    /// </summary>
    const float TowardsGoal = 0.55f, TowardsGoalAfterShot = 0.85f;
    /// <summary>Degrees, and the share of the way to the wanted width that is made in a second.</summary>
    const float NarrowestFov = 30, WidestFov = 90, OpeningRate = 14, ClosingRate = 2;
    const float ShotPace = 0.4f, SlowingSeconds = 0.1f;

    readonly Subscriptions subscriptions = new();
    Camera camera = null!;
    FollowTarget follow = null!;
    /// <summary>Where the shot was struck.</summary>
    Vector3? shotFrom;

    static Vector3 Ball => BallController.Instance.CurrentBallPosition();
    /// <summary>What the camera stands behind: the ball, and after the shot the place of the shooter.</summary>
    Vector3 Subject => (shotFrom ?? Ball) with { Y = 0 };
    static Vector3 Goal => AIManager.Instance.GoalCenterReference.Position;

    protected override void Created()
    {
        camera = Get<Camera>();
        follow = Get<FollowTarget>();
    }

    protected override void Enabled() => subscriptions.Add(SCEventTypes.BallLaunched, OnBallLaunched);
    protected override void Disabled() => subscriptions.Clear();

    /// <summary>Cuts to the first picture of a play.</summary>
    public void Begin()
    {
        shotFrom = null;
        Direct(eye: follow.ClampLimit(PlaceBehindSubject()));
        follow.Init(BallController.Instance.Ball.Object);
        camera.FieldOfView = WantedFov();
    }

    void OnBallLaunched()
    {
        // When the user keeps goal, the save has a camera and a pace of its own.
        if (!camera.IsEnabled || BallController.Instance.SwipeMode != SwipeMode.Shoot) return;
        shotFrom = Ball;
        TimeScaleHelper.Instance.Slomo(ShotPace, SlowingSeconds);
    }

    protected override void Step() => Direct(Object.Position);

    protected override void LateFrame()
    {
        var wanted = WantedFov();
        var rate = wanted > camera.FieldOfView ? OpeningRate : ClosingRate;
        camera.FieldOfView = float.Lerp(camera.FieldOfView, wanted, Math.Min(Clock.RealFrame * rate, 1));
    }

    void Direct(Vector3 eye)
    {
        var way = Vector3.Lerp((Subject - eye).Unit(), (Goal - eye).Unit(), shotFrom is null ? TowardsGoal : TowardsGoalAfterShot);
        var look = eye + way.Unit() * Vector3.Distance(eye, Ball);
        follow.Position_GlobalOffset = PlaceBehindSubject() - Ball;
        follow.LookAt_GlobalOffset = look - Ball;
        follow.FarthestLook = look.Z;
    }

    Vector3 PlaceBehindSubject() => Subject - (Goal + Vector3.UnitZ * BehindGoal - Subject).Unit() * Behind + Vector3.UnitY * Above;

    float WantedFov()
    {
        var framing = new Framing(Object.Position, Object.Rotation, camera.Aspect);
        return Math.Clamp(Math.Max(framing.FovForGoal(GoalRoom), framing.FovToReach(Ball, BallRoom)), NarrowestFov, WidestFov);
    }
}
