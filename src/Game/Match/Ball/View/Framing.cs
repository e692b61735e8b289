namespace Game.Match.Ball;

/// <summary>How wide a view must be to hold the goal, the ball or everybody who can take a pass.</summary>
public readonly struct Framing(Vector3 eye, Quaternion view, float aspect)
{
    /// <summary>Degrees. Beyond them the footballers are too small to aim at.</summary>
    public const float WidestForPass = 100;
    /// <summary>Metres that stay free beside a post at a shot, and beside everything at a pass.</summary>
    const float ShotRoom = 0.55f, PassRoom = 1.6f;
    /// <summary>The share of the picture's upper half that the score and the comments leave free.</summary>
    const float BelowBoards = 0.64f;
    /// <summary>The share of its lower half that is used.</summary>
    const float AboveEdge = 0.7f;

    static readonly Vector3 rightCorner = new(3.66f, 2.44f, 0), leftCorner = new(-3.66f, 2.44f, 0);

    public float FovForSwipe(float widestForShot)
    {
        var ball = BallController.Instance;
        return ball.AllowPass ? Math.Min(FovForPass(), WidestForPass) : Math.Min(FovForGoal(ShotRoom), widestForShot);
    }

    /// <summary>More than a lens can show, if the view is turned away from some of it.</summary>
    public float FovForPass()
    {
        var ball = BallController.Instance;
        var fov = FovForGoal(PassRoom);
        if (ball.ActionPointOfShooter is { } pass) fov = Math.Max(fov, FovToReach(pass.PlayerLookAt.Position, PassRoom));
        foreach (var mate in AIManager.Instance.AttackAgents)
            if (mate.Exists() && mate != ball.ShootingAgent && ball.ShootZone.FaultOf(mate.Object.Position) is null)
                fov = Math.Max(fov, FovToReach(mate.Object.Position, PassRoom));
        return fov;
    }

    public float FovForGoal(float room)
    {
        var goal = AIManager.Instance.GoalCenterReference.Position;
        return Math.Max(FovToReach(goal + leftCorner, room), FovToReach(goal + rightCorner, room));
    }

    /// <param name="room">Metres that stay free beside it.</param>
    public float FovToReach(Vector3 place, float room)
    {
        var seen = Vector3.Transform(place - eye, Quaternion.Inverse(view));
        var halfHeight = seen.Y > 0 ? seen.Y / BelowBoards : -seen.Y / AboveEdge;
        return Lens.FovToShow(2 * Math.Max((MathF.Abs(seen.X) + room) / aspect, halfHeight), seen.Z);
    }
}
