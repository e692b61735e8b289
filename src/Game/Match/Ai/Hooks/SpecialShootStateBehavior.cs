namespace Game.Match.Ai;

public sealed class SpecialShootStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnSpecialShootFinished();
}
