namespace Game.Career.Player;

/// <summary>The player's mood before a match, 0 to 1, and what it does to his skills.</summary>
public sealed class MoralMNG : Component, ISingle
{
    public float MinMoralSkillsMul { get; set; } = 0.75f;
    public float MaxMoralSkills { get; set; } = 1.25f;
    [StandIn]
    public float CalculateMoral() => 0.5f;
    public float SkillsMultiplier => MinMoralSkillsMul + (MaxMoralSkills - MinMoralSkillsMul) * CalculateMoral();
}
