namespace Game.Match.Ai;

/// <summary>Tells him that his jump over a tackle is over.</summary>
public sealed class TackleJumpStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnTackleJumpFinished();
}
