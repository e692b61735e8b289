namespace Game.Match.Ai;

/// <summary>The clip moves the body.</summary>
public sealed class RootMotionStateBehavior : AgentHook
{
    public override void Enter() => Animator.RootMotion = true;
    public override void Leave() => EndRootMotion();
}
