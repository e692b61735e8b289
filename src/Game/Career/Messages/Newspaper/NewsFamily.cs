namespace Game.Career.Messages;

/// <summary>The texts of one story. Where there are several, headline and text are drawn apart.</summary>
/// <param name="TextCount">0 where the key stands without a number, and so for the titles.</param>
public sealed record NewsFamily(string Key, int TextCount = 0, int TitleCount = 0)
{
    public static readonly NewsFamily
        YoungStar = new("K_CNEWS_StarManJoven", 5, 2), Star = new("K_CNEWS_Starman", 15, 2), Shock = new("K_CNEWS_Shock", 6, 4),
        AverageBad = new("K_CNEWS_AverageBad", 5, 2), MatchGood = new("K_CNEWS_MatchGood", 2, 1),
        MatchNormal = new("K_CNEWS_MatchNormal", 2, 1), PoorForm = new("K_CNEWS_PoorForm", 2, 2),
        DebutGood = new("K_CNEWS_DebutGood", 2, 2), DebutNormal = new("K_CNEWS_DebutNormal", 2, 1),
        DebutBad = new("K_CNEWS_DebutBad", 2, 1),
        StyleLow = new("K_CNEWS_StyleLow", 2, 2), Fans = new("K_CNEWS_RelationshipFans", 3, 1),
        Team = new("K_CNEWS_RelationshipTeam", 3, 2),
        Coach = new("K_CNEWS_RelationshipBoss", 3, 3), Sponsor = new("K_CNEWS_RelationshipSponsor", 3, 3),
        Partner = new("K_CNEWS_RelationshipGirlfriend", 3, 3), RandomClub = new("K_CNEWS_RandomClub", 30, 2),
        ScandalHigh = new("K_CNEWS_GirlScandalHigh", 10, 3), ScandalLow = new("K_CNEWS_GirlScandalLow", 10, 2),
        Transferred = new("K_CNEWS_Transferred", 10, 3), BreakUp = new("K_CNEWS_IBrokeGirlfriend", 0, 2);

    /// <summary>With its placeholders still open.</summary>
    public MessageNewspaper Write(MSG_NewsTypes type)
    {
        var text = Texts.Get(AnyOf(TextCount));
        return new(type, Texts.Get($"{AnyOf(TitleCount)}_Title"), text);
    }

    string AnyOf(int count) => count == 0 ? Key : $"{Key}{Dice.Whole(1, count + 1)}";
}
