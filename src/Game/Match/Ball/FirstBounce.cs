namespace Game.Match.Ball;

/// <summary>
/// The first bounce of a flight. It is calculated and rounded instead of being left to the solver, so that both devices of an online
/// match see the same one.
/// </summary>
sealed class FirstBounce(BallSim ball)
{
    /// <summary>The ball has taken this flight's bounce already.</summary>
    public bool swFirstBounceApplied { get; private set; }

    public void Forget()
    {
        BallSim.LastBounceVel = BallSim.LastBouncePos = null;
        swFirstBounceApplied = false;
    }

    /// <summary>Keeps the speed with which the ball will leave, unless an earlier contact has set one.</summary>
    public void Record(Vector3 bounce)
    {
        if (BallSim.LastBounceVel is not null) return;
        BallSim.LastBounceVel = bounce;
        BallSim.LastBouncePos = ball.Object.Position;
    }

    /// <summary>Records the bounce off a post, a footballer or the goalkeeper.</summary>
    public void RecordHard(string tag, Vector3 normal)
    {
        var back = Vector3.Reflect(BallSim.LastBallVelocity, normal);
        if (tag != TAGS.TAG_GOALKEEPER) Record(back * ball.Restitution);
        else if (ball.ParryKeeps == 0) Record(back * ball.Restitution * new Vector3(-1, 1, 1));
        else Record(Parry(back));
    }

    Vector3 Parry(Vector3 back)
    {
        var keeper = AIManager.Instance.EnemyGoalkeeper.OrNone()?.Object.Position ?? Vector3.Zero;
        var outwards = MathF.Sign(ball.Object.Position.X - keeper.X) * ball.ParryOutwards * back.Length();
        return new Vector3(back.X + outwards, MathF.Abs(back.Y) + ball.ParryLift, back.Z) * ball.ParryKeeps;
    }

    /// <summary>Gives the ball the recorded speed in the next step. Returns false if there is none, or if it was used before.</summary>
    public bool TryApply()
    {
        if (BallSim.LastBounceVel is not { } bounce || swFirstBounceApplied) return false;
        BallSim.LastBounceVel = bounce = KMath.RoundVector3(bounce, 1);
        if (BallSim.LastBouncePos is { } place) BallSim.LastBouncePos = KMath.RoundVector3(place, 3);
        Throw(bounce);
        Debugger.Log("BALL", $"Apply FirtstBounce {bounce}");
        return true;
    }

    /// <summary>Moves the ball to the place of the recorded bounce, and lets it leave from there.</summary>
    public void Replay()
    {
        ball.Object.Position = BallSim.LastBouncePos ?? ball.Object.Position;
        Throw(BallSim.LastBounceVel ?? Vector3.Zero);
    }

    void Throw(Vector3 speed)
    {
        ball.BallRigidbody.Halt();
        ball.BallRigidbody.ChangeVelocityNextStep(speed);
        swFirstBounceApplied = true;
    }
}
