namespace Game.Match.Core;

/// <summary>A camera of the goal replays. It turns gently after the ball, never loses it, and may travel with it.</summary>
public sealed class ReplayCamera : Component
{
    /// <summary>The share of the way that it turns in a second.</summary>
    const float TurnRate = 3;
    /// <summary>The ball stays at least this share of the picture away from its edges.</summary>
    const float Margin = 0.3f;
    const float ZoomRate = 4, NarrowestFov = 14, WidestFov = 75;
    /// <summary>A travelling camera stops this many metres before the goal.</summary>
    const float RoomBeforeGoal = 7;

    Camera m_camera = null!;
    Vector3 home, look;

    public SceneObject Target { get; set; } = null!;
    /// <summary>Metres across the picture's shorter side where the ball is. 0 keeps the field of view.</summary>
    public float Span { get; set; }
    /// <summary>Travels with the ball. Its place in the scene then counts from the ball, with z along the shot.</summary>
    public bool Travels { get; set; }

    protected override void Created()
    {
        m_camera = Get<Camera>();
        home = Object.Position;
    }

    protected override void Enabled()
    {
        look = Below(Target.Position);
        Aim(turn: 1, zoom: 1);
    }

    protected override void LateFrame() => Aim(Math.Min(Clock.RealFrame * TurnRate, 1), Math.Min(Clock.RealFrame * ZoomRate, 1));

    void Aim(float turn, float zoom)
    {
        var ball = Target.Position;
        Object.Position = Travels ? PlaceBehind(ball) : PlaceFacingShot();
        if (Span > 0) m_camera.FieldOfView = float.Lerp(m_camera.FieldOfView, FovOn(ball), zoom);
        look = Lens.KeepInView(m_camera, Vector3.Lerp(look, Below(ball), turn), ball, Margin);
        Object.LookAt(look);
    }

    /// <summary>A high ball is shown with the grass under it, not with the sky alone.</summary>
    static Vector3 Below(Vector3 ball) => ball with { Y = (ball.Y + 1) / 3 };

    /// <summary>Its place is meant for a shot into the right half of the goal, and is mirrored for the other.</summary>
    Vector3 PlaceFacingShot() => BallController.Instance.PathEndPoint.X < 0 ? home with { X = -home.X } : home;

    Vector3 PlaceBehind(Vector3 ball)
    {
        var start = BallController.Instance.PathStartPoint with { Y = 0 };
        var way = AIManager.Instance.GoalCenterReference.Position - start;
        var along = Turn.Towards(way);
        var direction = Vector3.Transform(Vector3.UnitZ, along);
        // It brakes evenly, and stands when the ball is at the goal.
        var flown = Math.Clamp(Vector3.Dot(ball - start, direction) / Math.Max(way.Length(), 1), 0, 1);
        var travelled = Math.Max(way.Length() - RoomBeforeGoal, 0) * KMath.EasingOut_Sin(flown);
        return start + direction * travelled + Vector3.Transform(PlaceFacingShot(), along);
    }

    float FovOn(Vector3 ball)
    {
        var height = Span / Math.Min(m_camera.Aspect, 1);
        return Math.Clamp(Lens.FovToShow(height, Vector3.Distance(Object.Position, ball)), NarrowestFov, WidestFov);
    }
}
