namespace Game.Match.Ai;

// The animation machine of the footballers names these classes. They tell the footballer what his body has just done.

public abstract class AgentHook : StateHook
{
    protected Agent? Agent => AboveOrNone<Agent>();

    /// <summary>A curve of the clip steps up once at each event. Answers whether that was now.</summary>
    protected static bool Rises(float now, ref float before, bool strictly = false)
    {
        var rises = strictly ? now > 0 && before < 0 : now >= 0 && before <= 0;
        before = now;
        return rises;
    }
}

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

public sealed class ControlStateBehavior : AgentHook
{
    float m_lastControlEventValue = -1;

    public override void Enter() => m_lastControlEventValue = -1;

    public override void Update()
    {
        if (Rises(Animator[SCValues.ANIM_CONTROL_EVENT], ref m_lastControlEventValue)) Agent?.AgentAnimOnBallControl();
    }

    public override void Leave() => Agent?.AgentAnimOnBallControlFinished();
}

public sealed class ShootStateBehavior : AgentHook
{
    // Crosses take a step.
    const int FirstCross = 4, LastCross = 5;

    float m_lastShootEventValue = -1;

    public override void Enter() => m_lastShootEventValue = -1;

    public override void Update()
    {
        if (!Rises(Animator[SCValues.ANIM_CONTROL_EVENT], ref m_lastShootEventValue, strictly: true)) return;
        Agent?.AgentAnimEventStopTime();
        if (Animator[SCValues.ANIM_SHOOT_VARIATION] is FirstCross or LastCross) Animator.RootMotion = true;
    }

    public override void Leave()
    {
        Animator.RootMotion = false;
        Agent?.AgentAnimOnShootFinished();
    }
}

public sealed class SpecialShootStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnSpecialShootFinished();
}

public sealed class TackleJumpStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnTackleJumpFinished();
}

public sealed class TackleStateBehavior : AgentHook
{
    public override void Leave() => Agent?.OnTackleFinished();
}

/// <summary>The clip moves the body.</summary>
public sealed class RootMotionStateBehavior : AgentHook
{
    public override void Enter() => Animator.RootMotion = true;
    public override void Leave() => Animator.RootMotion = false;
}

/// <summary>In a duel the duel moves him.</summary>
public sealed class LateralTackleRootMotionStateBehavior : AgentHook
{
    public override void Enter()
    {
        if (Agent is not { IsInMinigameMode: true }) Animator.RootMotion = true;
    }

    public override void Leave() => Animator.RootMotion = false;
}

public sealed class ChangeDirectionStateBehavior : AgentHook
{
    public override void Enter()
    {
        Agent?.SetAgentState(Ai.Agent.AgentStatus.CHANGING_DIRECTION);
        Animator.RootMotion = true;
    }

    public override void Leave()
    {
        Agent?.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
        Animator.RootMotion = false;
    }
}

public sealed class WallStateBehavior : AgentHook
{
    public override void Enter()
    {
        if (Agent is { } agent) agent.WallInProgress = true;
    }

    public override void Leave()
    {
        if (Agent is not { } agent) return;
        agent.WallInProgress = false;
        agent.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
    }
}

/// <summary>After joy or rage he walks back to the middle.</summary>
public sealed class CelebrationStateBehaviour : AgentHook
{
    const float WalkSpeed = 3, FadeSeconds = 0.3f;

    public override void Leave()
    {
        if (Agent is not { } agent) return;
        agent.StandAside(false);
        Animator.Play(SCValues.MOVE, fade: FadeSeconds);
        agent.SetAgentState(Ai.Agent.AgentStatus.CAN_MOVE);
        agent.Move(Vector3.Zero, Vector3.Zero, WalkSpeed, true, false);
        agent.RigidBody.Mass = SCPublicParams.Instance.AGENT_MAX_MASS * 0.5f;
        if (agent == AIManager.Instance.LastAgentWithBall) Celebrate.GoalerGoingBack = true;
    }
}
