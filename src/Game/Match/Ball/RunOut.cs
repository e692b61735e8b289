namespace Game.Match.Ball;

/// <summary>
/// What becomes of a pass after its flight: the grass slows it evenly until it rests at <see cref="BallController.FinalBallPosition"/>.
/// The footballers plan their runs on just that, so a ball that rolled on by itself would not be where they meet it.
/// </summary>
public sealed class RunOut : Component
{
    Body body = null!;
    Vector3 direction;
    // Metres a second, and how many of them are lost in a second
    float speed, braking;
    bool isOn;

    protected override void Created()
    {
        body = Get<Body>();
        Get<Collider>().Touched += OnTouched;
    }

    public void Begin()
    {
        var ball = BallController.Instance;
        var way = (ball.FinalBallPosition - ball.PathEndPoint) with { Y = 0 };
        isOn = way != Vector3.Zero;
        if (!isOn) return;
        direction = Vector3.Normalize(way);
        speed = ball.BallVelocityPostPathEnd;
        braking = speed * speed / (2 * way.Length());
    }

    public void End() => isOn = false;

    /// <summary>After touching anything but the grass, the ball is left to physics.</summary>
    void OnTouched(Contact contact)
    {
        if (contact.Other.Object.Tag != TAGS.TAG_GROUND) End();
    }

    protected override void Step()
    {
        if (!isOn) return;
        var along = direction * Math.Max(speed - braking * Clock.Frame / 2, 0);
        speed -= braking * Clock.Frame;
        body.Velocity = along with { Y = body.Velocity.Y };
        body.AngularVelocity = Vector3.Cross(Vector3.UnitY, along) / BallController.Instance.BallPositionOffset.Y;
        isOn = speed > 0;
    }
}
