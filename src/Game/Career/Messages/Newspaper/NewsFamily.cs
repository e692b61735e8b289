namespace Game.Career.Messages;

/// <summary>
/// The texts of one story. Where there are several, headline and text are drawn apart, and none comes again before all have been told.
/// </summary>
/// <param name="TextCount">0 where the key stands without a number, and so for the titles.</param>
public sealed record NewsFamily(string Key, int TextCount = 0, int TitleCount = 0)
{
    public static readonly NewsFamily
        maxStarmanJoven = new("K_CNEWS_StarManJoven", 15, 6), maxStarman = new("K_CNEWS_Starman", 15, 6),
        shockResult = new("K_CNEWS_Shock", 6, 4), averageBad = new("K_CNEWS_AverageBad", 5, 2),
        matchGood = new("K_CNEWS_MatchGood", 6, 3), matchNormal = new("K_CNEWS_MatchNormal", 6, 3),
        matchBad = new("K_CNEWS_PoorForm", 2, 2), debutGood = new("K_CNEWS_DebutGood", 2, 2),
        debutNormal = new("K_CNEWS_DebutNormal", 2, 1), debutBad = new("K_CNEWS_DebutBad", 2, 1),
        styleLow = new("K_CNEWS_StyleLow", 2, 2), result = new("K_CNEWS_RandomClub", 30, 6), transfer = new("K_CNEWS_Transferred", 10, 3),
        scandalHigh = new("K_CNEWS_GirlScandalHigh", 10, 3), scandalLow = new("K_CNEWS_GirlScandalLow", 10, 2),
        breakGirlfriendTitle = new("K_CNEWS_IBrokeGirlfriend", 0, 2);

    /// <summary>Bad relations with the fans, the team, the coach, a sponsor or the partner.</summary>
    public static readonly NewsFamily
        rFans = new("K_CNEWS_RelationshipFans", 3, 1), rTeam = new("K_CNEWS_RelationshipTeam", 3, 2),
        rBoss = new("K_CNEWS_RelationshipBoss", 3, 3), rSponsor = new("K_CNEWS_RelationshipSponsor", 3, 3),
        rGirl = new("K_CNEWS_RelationshipGirlfriend", 3, 3);

    /// <summary>With its placeholders still open.</summary>
    public MessageNewspaper Write(MSG_NewsTypes type)
    {
        var text = Texts.Get(AnyOf(TextCount, ""));
        return new(type, Texts.Get(AnyOf(TitleCount, "_Title")), text);
    }

    string AnyOf(int count, string ending) =>
        count == 0 ? Key + ending : ToldTexts.Pick(Enumerable.Range(1, count).Select(number => $"{Key}{number}{ending}"));
}
