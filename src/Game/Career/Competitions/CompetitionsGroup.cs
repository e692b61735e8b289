namespace Game.Career.Competitions;

/// <summary>A named competition of the season: a league, or a cup with all its phases.</summary>
public sealed class CompetitionsGroup(int nameID)
{
    public enum GroupType { League, NationalCup, InternationalCup, ContinentalCup, MundialCup, None }

    public int NameID { get; } = nameID;
    public GroupType CompetitionGroupType { get; } = GroupType.None;
    /// <summary>Ids of its phases, the earliest first.</summary>
    public List<int> CompetitionPhases { get; init; } = [];
    public CompetitionStatistics Statistics { get; init; } = new();

    /// <summary>The phase that decides the title.</summary>
    public int GetLastPhaseID() => CompetitionPhases[^1];

    /// <summary>The first phase that a team is in, or -1.</summary>
    public int CalculateStartingPhase(int playerTeamID) => -1;

    public bool PlayerParticipates() => false;
    public bool IsCompetitionOfNations() => false;
    public int CalculateStagesCount() => CompetitionPhases.Count;
    public int CalculateMatchesToFinish(int playerTeamID) => 0;
}
