namespace Game.Match.Ai;

/// <summary>Moves him with the ball: he takes the place in his zone that the ball has on the whole pitch.</summary>
public sealed class FollowBallMovement : ZVAction
{
    // Half of the pitch, in metres
    const float c_FIELD_WIDTH = 29, c_FIELD_LENGTH = 45;
    /// <summary>Metres a second before the play has begun.</summary>
    const float CalmSpeed = 3;

    public override TreeStatus Update()
    {
        if (m_agent is not { CurrentAgentStatus: Agent.AgentStatus.CAN_MOVE }) return TreeStatus.Failure;
        var ball = BallController.Instance;
        if (ball.IsDone || ball.BallStoleByDefender)
        {
            m_agent.SetSpeed(0);
            return TreeStatus.Running;
        }
        var place = ball.CurrentBallPosition();
        var zone = m_agent.MovementZone;
        var target = new Vector3(
            KMath.Remap(place.X, -c_FIELD_WIDTH, c_FIELD_WIDTH, zone.MinX, zone.MaxX), 0,
            KMath.Remap(place.Z, -c_FIELD_LENGTH, c_FIELD_LENGTH, zone.MinZ, zone.MaxZ));
        var fastest = ball.Ball.MovementMode == BallMovementMode.Init ? CalmSpeed : m_agent.MaxSpeed;
        m_agent.Move(target, Ball, Math.Min(Vector3.Distance(m_agent.Object.Position, target), fastest), false, true);
        return TreeStatus.Running;
    }
}
