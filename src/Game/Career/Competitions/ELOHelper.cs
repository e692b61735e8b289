namespace Game.Career.Competitions;

/// <summary>Rates teams: an ELO within the tier of their competition, and the skills that it stands for.</summary>
public sealed class ELOHelper : Component
{
    public int MAX_TEAM_SKILLS { get; set; } = 95;
    public int MIN_TEAM_SKILLS { get; set; } = 20;
    public int MAX_ELO { get; set; } = 4000;
    public int MIN_ELO { get; set; } = 100;
    /// <summary>Tier 1 is the top, 6 the bottom.</summary>
    public int MAX_TIER { get; set; } = 1;
    public int MIN_TIER { get; set; } = 6;

    public ELOTier? GetCompetitionTier(CompeticionBase competition) => null;
    public ELOTier? GetTeamTier(EquipoBase team, CompeticionBase competition) => null;
    public int GetTeamELO(int teamID, int competitionID) => 1000;
    public int GetTeamELOSkills(int teamID, int competitionID) => 50;
    /// <summary>0 for tier 1.</summary>
    public int GetELOTierIndex(ELOTier tier) => 0;
}
