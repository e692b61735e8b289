namespace Game.Match.Ai;

/// <summary>The part of the pitch, seen from this object, that footballers do not leave.</summary>
public sealed class AgentLimit : Component
{
    public PitchArea Limit { get; set; } = new(-20, -20, 20, 20);
}
