namespace Game.Ui.Shell;

/// <summary>What several screens need: the pictures of trophies.</summary>
public static partial class UtilsGUI
{
    const int France = 71, Germany = 75;

    /// <summary>The name of the trophy's picture. It is stored in the career's history: never rename one.</summary>
    public static string CalculateCompetitionSprite(CompeticionBase competition) =>
        competition.NameID is >= 10 and <= 15 ? LeagueTrophy(competition.NacionID) : Trophy(competition.NameID);

    public static string CalculateCompetitionSprite(CompetitionsGroup competitionGroup) =>
        competitionGroup.CompetitionGroupType == CompetitionsGroup.GroupType.League
            ? LeagueTrophy(DataManager.Instance.Competiciones[competitionGroup.CompetitionPhases[0]].NacionID)
            : Trophy(competitionGroup.NameID);

    static string LeagueTrophy(int nation) => nation is France or Germany ? "Item_Cup_06" : "Item_Cup_07";

    static string Trophy(int nameID) => nameID switch
    {
        1 => "Item_Cup_01",
        4 or 23 or 24 => "Item_Cup_02",
        5 => "Item_Cup_03",
        6 or 9 or 27 => "Item_Cup_04",
        7 => "Item_Cup_06",
        8 or 21 or 22 or 25 => "Item_Cup_08",
        _ => "Item_Cup_05",
    };
}
