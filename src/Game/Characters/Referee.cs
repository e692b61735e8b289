namespace Game.Characters;

/// <summary>Keeps up with the play from its open side and watches the ball. He is only looked at: no rule of the match knows him.</summary>
public sealed class Referee : Component
{
    /// <summary>Where he likes to be, in metres: beside the line from ball to goal, a little ahead, and out of the penalty area.</summary>
    const float Beside = 7, Ahead = 7, NearestToGoal = 29, NearestToTouchline = 26;
    /// <summary>Metres from that place at which he sets off, and at which he is content again.</summary>
    const float SetsOff = 3, Arrives = 1;
    /// <summary>Metres that he leaves free around a place to which the play wants the ball passed.</summary>
    const float RoomForPass = 4.5f;
    /// <summary>Metres from a footballer at which he gives way, and nearer than which he never comes.</summary>
    const float GivesWay = 2.5f, ArmsLength = 1;
    const float TopSpeed = 5, Acceleration = 7, TurnRate = 6;

    Animator animator = null!;
    float speed;
    bool isRunning;

    static Vector3 Ball => BallController.Instance.CurrentBallPosition() with { Y = 0 };
    static Vector3 Goal => AIManager.Instance.GoalCenterReference.Position with { Y = 0 };
    static Vector3 ToGoal => Ball == Goal ? Vector3.UnitZ : Vector3.Normalize(Goal - Ball);
    static Vector3 RightOfShot => Vector3.Cross(Vector3.UnitY, ToGoal);

    /// <param name="side">1 to the right of a shot at goal, -1 to its left.</param>
    static Vector3 Post(float side)
    {
        var post = Ball + ToGoal * Ahead + RightOfShot * side * Beside;
        return new(Math.Clamp(post.X, -NearestToTouchline, NearestToTouchline), 0, Math.Min(post.Z, NearestToGoal));
    }

    /// <summary>He keeps to the side on which he finds himself, and so never runs across a shot.</summary>
    float Side => Vector3.Dot(Object.Position - Ball, RightOfShot) < 0 ? -1 : 1;

    protected override void Created()
    {
        animator = Get<Animator>();
        var openSide = Ball.X > 0 ? -1 : 1;
        Object.Position = IsInTheWay(Post(openSide)) ? Post(-openSide) : Post(openSide);
        Object.Position += WayFromFootballers(ArmsLength);
        Object.LookAt(Ball);
    }

    static bool IsInTheWay(Vector3 post) => SequenceMNG.Instance.ActionPoints
        .Any(kick => Vector3.Distance(post, kick.Get<ActionPoint>().PlayerLookAt.Position) < RoomForPass);

    /// <summary>The way that takes him from all who are nearer than this many metres, or nothing.</summary>
    Vector3 WayFromFootballers(float metres) =>
        WayFrom(AIManager.Instance.AttackAgents, metres) + WayFrom(AIManager.Instance.DefenseAgents, metres);

    Vector3 WayFrom(Agent[] team, float metres)
    {
        var way = Vector3.Zero;
        foreach (var footballer in team)
        {
            var apart = (Object.Position - footballer.Object.Position) with { Y = 0 };
            // A play may have put somebody exactly where he stands.
            var direction = apart == Vector3.Zero ? Vector3.UnitX : apart.Unit();
            way += direction * Math.Max(metres - apart.Length(), 0);
        }
        return way;
    }

    protected override void Frame()
    {
        if (ReplayMNG.Instance.Playing) return;
        var aside = WayFromFootballers(GivesWay);
        var way = aside == Vector3.Zero ? Post(Side) - Object.Position : aside.Unit() * TopSpeed;
        isRunning = way.Length() > (isRunning ? Arrives : SetsOff);
        var wanted = isRunning ? Math.Min(TopSpeed, way.Length()) : 0;
        speed += Math.Clamp(wanted - speed, -Acceleration * Clock.Frame, Acceleration * Clock.Frame);
        var facing = Turn.Towards(isRunning ? way : Ball - Object.Position);
        Object.Rotation = Quaternion.Slerp(Object.Rotation, facing, Math.Min(1, TurnRate * Clock.Frame));
        Object.Position += Object.Forward * speed * Clock.Frame;
        Object.Position += WayFromFootballers(ArmsLength);
        animator["Velocity"] = speed;
    }
}
