namespace Game.Career.Competitions;

/// <summary>A level of football: the ratings of its teams, and the skills that they stand for.</summary>
public sealed record ELOTier(int MaxELO, int MinELO, int MaxSkills, int MinSkills);
