namespace Game.Match.Ai;

/// <summary>Tells him that his tackle is over.</summary>
public sealed class TackleStateBehavior : AgentHook
{
    public override void Leave() => Agent?.OnTackleFinished();
}
