namespace Game.Match.Ball;

/// <summary>Ties the ball to a foot, a hand or a point on the grass, so that it follows that instead of rolling freely.</summary>
sealed class BallTether(BallSim ball, BallTarget target)
{
    const string LogTag = "BALL";

    /// <summary>How strongly the ball is drawn to its target in each physics step, 0 to 1.</summary>
    public float m_ballMovementLerp { get; set; } = 1;

    /// <summary>The ball follows the foot of whoever has it, or else that of the pass's receiver if he is controlling it.</summary>
    public void TieToHolder(Agent? owner, SceneObject? receiver, bool disableCollider, float strength)
    {
        Debugger.Log(LogTag, "InitAnimationMode");
        ball.OwnerAgent = owner;
        target.Object.Position = ball.Object.Position;
        Tie(BallMovementMode.Animation, strength);
        var holder = AIManager.Instance.AgentWithBall.OrNone()
            ?? (receiver.OrNone()?.GetOrNone<Agent>() is { IsControlling: true } controlling ? controlling : null);
        if (holder is not null) target.InitFollow(holder.Find("Player:Dummy"));
        if (disableCollider) ball.BallCollider.IsEnabled = false;
    }

    public void TieTo(SceneObject followed, Agent? owner, bool disableCollider, float strength)
    {
        Debugger.Log(LogTag, "InitAnimationMode");
        ball.OwnerAgent = owner;
        Tie(BallMovementMode.Animation, strength);
        target.InitFollow(followed);
        if (disableCollider) ball.BallCollider.IsEnabled = false;
    }

    /// <summary>The goalkeeper holds the ball.</summary>
    public void TieToHand(SceneObject hand)
    {
        Debugger.Log(LogTag, "InitGoalKeeperAnimationMode");
        ball.BallCollider.IsTrigger = true;
        Tie(BallMovementMode.GoalKeeper, 1);
        ball.BallCollider.IsEnabled = false;
        target.InitFollow(hand);
    }

    public void TieToPoint(Vector3 point, float strength)
    {
        Tie(BallMovementMode.Animation, strength);
        target.Object.Position = ball.Object.Position;
        target.SetBallPosition(point);
    }

    void Tie(BallMovementMode mode, float strength)
    {
        ball.BallTrailRenderer.Seconds = SCPublicParams.Instance.BALL_TRAIL_MIN_TIME;
        m_ballMovementLerp = strength;
        ball.MovementMode = mode;
    }

    /// <summary>Leaves the ball at rest where it is. A ball in the goalkeeper's hands stays there.</summary>
    public void Release()
    {
        if (ball.MovementMode != BallMovementMode.Animation) return;
        ball.MovementMode = BallMovementMode.Free;
        ball.BallRigidbody.Velocity = Vector3.Zero;
    }
}
