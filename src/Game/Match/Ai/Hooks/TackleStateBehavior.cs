namespace Game.Match.Ai;

public sealed class TackleStateBehavior : AgentHook
{
    public override void Leave() => Agent?.OnTackleFinished();
}
