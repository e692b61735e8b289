namespace Game.Career.Competitions;

/// <summary>A level of football: the ratings of its teams, and the skills that they stand for.</summary>
public sealed class ELOTier
{
    public int MaxELO { get; set; }
    public int MinELO { get; set; }
    /// <summary>Skills of a team with the highest rating, and with the lowest.</summary>
    public int MaxSkills { get; set; }
    public int MinSkills { get; set; }
}
