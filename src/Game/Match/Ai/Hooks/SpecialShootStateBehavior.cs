namespace Game.Match.Ai;

/// <summary>Tells him that the animation of a set piece is over.</summary>
public sealed class SpecialShootStateBehavior : AgentHook
{
    public override void Leave() => Agent?.AgentAnimOnSpecialShootFinished();
}
