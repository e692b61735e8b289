namespace Game.Characters;

/// <summary>Keeps up with the play from its open side and watches the ball. He is only looked at: no rule of the match knows him.</summary>
public sealed class Referee : Component
{
    /// <summary>Where he likes to be, in metres: this far beside the ball and ahead of it, and never in the penalty area.</summary>
    const float Beside = 7.5f, Ahead = 5, NearestToGoal = 29;
    /// <summary>Metres from that place at which he sets off, and at which he is content again.</summary>
    const float SetsOff = 4, Arrives = 1;
    const float TopSpeed = 5, Acceleration = 7, TurnRate = 6;

    Animator animator = null!;
    float side = 1, speed;
    bool isRunning;

    static Vector3 Ball => BallController.Instance.CurrentBallPosition() with { Y = 0 };

    Vector3 Post => new(Ball.X + side * Beside, 0, Math.Min(Ball.Z + Ahead, NearestToGoal));

    /// <summary>He is on the pitch only while a play of a match runs: cut scenes have a referee of their own.</summary>
    protected override void Created()
    {
        animator = Get<Animator>();
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, TakePost);
        SCEvents.Subscribe(SCEventTypes.SequenceEnd, Leave);
    }

    protected override void Started()
    {
        if (SequenceMNG.Instance.AttackAgents.Count == 0) Leave();
    }

    protected override void Destroyed()
    {
        SCEvents.Unsubscribe(SCEventTypes.SequenceLoaded, TakePost);
        SCEvents.Unsubscribe(SCEventTypes.SequenceEnd, Leave);
    }

    void Leave() => Object.Active = false;

    void TakePost()
    {
        Object.Active = !VuruduCore.IsTraining;
        side = Ball.X > 0 ? -1 : 1;
        speed = 0;
        Object.Position = Post;
        Object.LookAt(Ball);
    }

    protected override void Frame()
    {
        var way = Post - Object.Position;
        isRunning = way.Length() > (isRunning ? Arrives : SetsOff);
        var wanted = isRunning ? Math.Min(TopSpeed, way.Length()) : 0;
        speed += Math.Clamp(wanted - speed, -Acceleration * Clock.Frame, Acceleration * Clock.Frame);
        var facing = Turn.Towards(isRunning ? way : Ball - Object.Position);
        Object.Rotation = Quaternion.Slerp(Object.Rotation, facing, Math.Min(1, TurnRate * Clock.Frame));
        Object.Position += Object.Forward * speed * Clock.Frame;
        animator["Velocity"] = speed;
    }
}
