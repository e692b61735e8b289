namespace Game.Match.Ai;

/// <summary>Running with the ball: his eyes go between ball and goal, and each touch is heard.</summary>
public sealed class MoveWithBallStateBehavior : AgentHook
{
    float m_lastBallSoundValue = -1;

    public override void Enter()
    {
        Agent?.EnableIK(true);
        Agent?.AgentIK?.StartMoveWithBallIK();
    }

    public override void Update()
    {
        if (Rises(Animator[SCValues.ANIM_BALL_SOUND], ref m_lastBallSoundValue)) SCEvents.Notify(SCEventTypes.BallCollidedGround);
    }

    public override void Leave()
    {
        Agent?.AgentIK?.StopMovewithBallIK();
        Agent?.EnableIK(false);
    }
}
