namespace Game.Match.Ai;

/// <summary>In a duel the duel moves him.</summary>
public sealed class LateralTackleRootMotionStateBehavior : AgentHook
{
    public override void Enter()
    {
        if (Agent is not { IsInMinigameMode: true }) Animator.RootMotion = true;
    }

    public override void Leave() => EndRootMotion();
}
