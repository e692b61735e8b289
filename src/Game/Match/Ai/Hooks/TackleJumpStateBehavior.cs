namespace Game.Match.Ai;

public sealed class TackleJumpStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnTackleJumpFinished();
}
