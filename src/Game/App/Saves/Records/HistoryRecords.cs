namespace Game.App.Saves;

/// <summary>The player's figures, history and awards.</summary>
// These names are the save format: careers of old versions are read by them.
static class HistoryRecords
{
    public static SaveNode WriteStatistics(Statistics statistics) => new()
    {
        ["Matches"] = statistics.Matches,
        ["Goals"] = statistics.Goals,
        ["Hattricks"] = statistics.Hattricks,
        ["Passes"] = statistics.Passes,
        ["Assists"] = statistics.Assists,
        ["Starman"] = statistics.Starman,
        ["CumulativeScore"] = statistics.CumulativeScore,
        ["BestGoal"] = statistics.BestGoal,
        ["BestPass"] = statistics.BestPass,
        ["MatchesWon"] = statistics.MatchesWon,
        ["MatchesDraw"] = statistics.MatchesDraw,
        ["MatchesLost"] = statistics.MatchesLost,
    };

    public static Statistics ReadStatistics(SaveNode node) => new()
    {
        Matches = node["Matches"].Int,
        Goals = node["Goals"].Int,
        Hattricks = node["Hattricks"].Int,
        Passes = node["Passes"].Int,
        Assists = node["Assists"].Int,
        Starman = node["Starman"].Int,
        CumulativeScore = node["CumulativeScore"].Single,
        BestGoal = node["BestGoal"].Int,
        BestPass = node["BestPass"].Int,
        MatchesWon = node["MatchesWon"].Int,
        MatchesDraw = node["MatchesDraw"].Int,
        MatchesLost = node["MatchesLost"].Int,
    };

    public static SaveNode WriteCompetitionHistory(CompetitionHistory history) => new()
    {
        ["TeamName"] = history.TeamName,
        ["TeamNationTLA"] = history.TeamNationTLA,
        ["ID"] = history.CompetitionID,
        ["TLA"] = history.CompetitionTLA,
        ["NameID"] = history.CompetitionNameID,
        ["PhaseInfo"] = history.CompetitionPhaseInfoID,
        ["CompetitionType"] = (int)history.CompetitionType,
        ["CompetitionResult"] = history.CompetitionResult,
        ["CompetitionWon"] = history.CompetitionWon,
        ["SpriteName"] = history.CompetitionSpriteName,
        ["Statistics"] = WriteStatistics(history.CompetitionStats),
    };

    public static CompetitionHistory ReadCompetitionHistory(SaveNode node) => new()
    {
        TeamName = node["TeamName"].Text,
        TeamNationTLA = node["TeamNationTLA"].Text,
        CompetitionID = node["ID"].Int,
        CompetitionTLA = node["TLA"].Text,
        CompetitionNameID = node["NameID"].Int,
        CompetitionPhaseInfoID = node["PhaseInfo"].Int,
        CompetitionType = (TipoCompeticion)node["CompetitionType"].Int,
        CompetitionResult = node["CompetitionResult"].Int,
        CompetitionWon = node["CompetitionWon"].Bool,
        CompetitionSpriteName = node["SpriteName"].Text,
        CompetitionStats = ReadStatistics(node["Statistics"]),
    };
}
