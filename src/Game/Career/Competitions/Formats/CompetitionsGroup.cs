namespace Game.Career.Competitions;

/// <summary>A named competition of the season: a league, or a cup with all its phases.</summary>
public sealed class CompetitionsGroup(int nameID)
{
    public enum GroupType { League, NationalCup, InternationalCup, ContinentalCup, MundialCup, None }

    const int NoPhase = -1;

    public int NameID { get; } = nameID;
    public GroupType CompetitionGroupType { get; } = CalculateGroupType(nameID);
    /// <summary>Ids of its phases, the earliest first.</summary>
    public List<int> CompetitionPhases { get; init; } = [];
    public CompetitionStatistics Statistics { get; init; } = new();

    IEnumerable<CompeticionBase> Phases => CompetitionPhases.Select(id => DataManager.Instance.Competiciones[id]);

    public static GroupType CalculateGroupType(int nameID) => nameID switch
    {
        >= 10 and <= 17 => GroupType.League,
        20 or 28 or 29 => GroupType.NationalCup,
        >= 5 and <= 9 or 21 or 25 or 27 => GroupType.InternationalCup,
        4 or 22 or 23 or 24 => GroupType.ContinentalCup,
        1 => GroupType.MundialCup,
        _ => GroupType.None,
    };

    /// <summary>Among phases that start in the same week the new one comes last.</summary>
    public void AddPhase(int phaseID)
    {
        var week = DataManager.Instance.Competiciones[phaseID].SemanaInicio;
        var later = Phases.TakeWhile(phase => phase.SemanaInicio <= week).Count();
        CompetitionPhases.Insert(later, phaseID);
    }

    /// <summary>The phase that decides the title.</summary>
    public int GetLastPhaseID() => CompetitionPhases[^1];

    /// <summary>The first phase that a team is in, or -1.</summary>
    public int CalculateStartingPhase(int playerTeamID) =>
        Phases.FirstOrDefault(phase => phase.EquiposCompeticion.Contains(playerTeamID))?.ID ?? NoPhase;

    /// <summary>The phase that a team plays now or next. None when it is out, or the title is decided.</summary>
    internal CompeticionBase? RunningPhaseOf(int team) =>
        Phases.FirstOrDefault(phase => !phase.CompeticionFinalizada && phase.EquiposCompeticion.Contains(team));

    public bool PlayerParticipates() => Phases.Any(phase => phase.JugadorParticipa());
    public bool IsCompetitionOfNations() => Phases.First().IsCompeticionSelecciones();
    public int CalculateStagesCount() => Phases.DistinctBy(phase => phase.PhaseID).Count();

    /// <summary>Matchdays that lie between a team and the title.
    /// In a cup those of the phase that it is in do not count, and of several in one week only the first does.</summary>
    public int CalculateMatchesToFinish(int playerTeamID)
    {
        if (CompetitionGroupType == GroupType.League)
            return Phases.Where(phase => phase.JugadorParticipa()).Sum(phase => phase.JornadasTotales);
        var fromStart = Phases.SkipWhile(phase => !phase.EquiposCompeticion.Contains(playerTeamID));
        return fromStart.DistinctBy(phase => phase.SemanaInicio).Skip(1).Sum(phase => phase.JornadasTotales);
    }
}
