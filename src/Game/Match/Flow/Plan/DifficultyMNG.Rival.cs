namespace Game.Match.Flow;

/// <summary>The player's next rival: who he is, how strong, and how good his tactic cards are.</summary>
public sealed partial class DifficultyMNG
{
    public int rival_attackTacticLevel { get; private set; }
    public int rival_defenseTacticLevel { get; private set; }

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static CompeticionBase NextCompetition =>
        Season.GetSiguienteCompeticionJugador() ?? throw new InvalidOperationException("the player has no competition left to play in");

    /// <summary>The challenge's fixture while one is being prepared, or else the season's next.</summary>
    public static Encuentro NextFixture => ScheduledFixture ?? StandInFixture();

    static Encuentro? ScheduledFixture => ChallengeInfoState.IsBeforeChallengeMatch
        ? ChallengeMNG.Instance.ChallengeInfoState.MatchData
        : Season.GetSiguienteEncuentroJugador();

    /// <summary>A home match that stands in no calendar, so its result changes no table.</summary>
    static Encuentro StandInFixture()
    {
        var team = NextCompetition.PlayersTeam;
        Fallbacks.Tell($"Team {team} has no fixture in competition {NextCompetition.ID}: a friendly match stands in");
        return new(team, NextCompetition.EquiposCompeticion.Concat(DataManager.Instance.Equipos.Keys).First(other => other != team));
    }

    public int GetRivalID() => NextFixture.GetOtherTeam();
    /// <summary>The id of the season's next competition, also before a challenge, which has none of its own.</summary>
    public int GetCompetitionID() => NextCompetition.ID;
    public int GetRivalELO() => EloHelper.GetTeamELO(GetRivalID(), GetCompetitionID());
    public int GetRivalELOSkills() => EloHelper.GetTeamELOSkills(GetRivalID(), GetCompetitionID());
    public Skills GetRivalSkills() => new(GetRivalID(), GetRivalELOSkills());

    public void CalculateRivalTactics(int rivalID, int competitionID)
    {
        var strength = EloHelper.GetTeamELOSkills(rivalID, competitionID) / 100f;
        (rival_attackTacticLevel, rival_defenseTacticLevel) = RivalTactics.LevelsOf(strength, isOdd: rivalID % 2 != 0);
    }
}
