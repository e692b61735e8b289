namespace Game.Match.Ai;

/// <summary>The clip of a sliding tackle moves the body, except in a duel, where he keeps running beside his opponent.</summary>
public sealed class LateralTackleRootMotionStateBehavior : AgentHook
{
    public override void Enter()
    {
        if (Agent is not { IsInMinigameMode: true }) Animator.RootMotion = true;
    }

    public override void Leave() => EndRootMotion();
}
