using static Game.Career.Messages.Messages_Newspaper;
using static Game.Career.Messages.MSG_NewsTypes;

namespace Game.Career.Messages;

/// <summary>The stories about the player's love, luxury and nights out.</summary>
static class GossipNews
{
    const string ScandalKey = "K_CNEWS_Girlfriend_Scandal", GamblingKey = "K_CNEWS_CasinoAddict";
    const int MostLuxuryOfAMiser = 4, MatchesUntilStyleCounts = 16;
    /// <summary>Scandals happen while the relationship with her lies between these two.</summary>
    const int ScandalsAbove = 10, ScandalsBelow = 50;
    /// <summary>Per cent of a relationship.</summary>
    const int JealousyCosts = -5, BigScandalCosts = -20, SmallScandalCosts = -5, GamblingCosts = -40;
    const float ShareLostToJealousy = 0.25f;

    static MessagesMNG Messages => MessagesMNG.Instance;
    static RelacionesMNG Relations => RelacionesMNG.Instance;
    static LujoMNG Luxury => LujoMNG.Instance;
    static bool IsStar => MatchINFO.GetStarman();

    public static MessageNewspaper? CheckQuore_Girlfriend() => Tell(Messages.NewGirlfriend, new("K_CNEWS_Girlfriend"), QUORE_GIRLFRIEND);

    public static MessageNewspaper? CheckQuore_Girlfriend_Break() =>
        Tell(Messages.YouDumpGirlfriend, NewsFamily.breakGirlfriendTitle, QUORE_GIRLFRIEND_BREAK)
        ?? Tell(Messages.GirlfriendDumpsYou, new("K_CNEWS_GirlfriendKick"), QUORE_GIRLFRIEND_BREAK);

    public static MessageNewspaper? CheckQuore_BadRelationshipGirlfriend() =>
        Tell(!IsStar && Relations.getGirlfriend is > 0 and < CareerNews.SourBelow, NewsFamily.rGirl, QUORE_GIRLBADRELATIONSHIP);

    /// <summary>She is jealous of whoever he is closest to. The story never follows a scandal, but may follow itself.</summary>
    public static MessageNewspaper? CheckQuore_GirlFriendJelous()
    {
        const string key = "K_CNEWS_Girlfriend_Jelous";
        if (CheckRepeatedNews(ScandalKey) || !Relations.IsGirlfriendNeglected) return null;
        var rival = new (string OfClub, string Story, string Present, float Value)[]
        {
            (RelacionesMNG.COACH, "Boss", Relations.getEntrenadorName, Relations.getEntrenadorValue),
            (RelacionesMNG.TEAM, "Team", Relations.getEquipoName, Relations.getEquipoValue),
            (RelacionesMNG.FANS, "Fans", Relations.getFansName, Relations.getFansValue),
        }.MaxBy(one => (int)Relations.getValue(one.OfClub));
        Relations.ResetLastFixtureGirlfriendImprovedRelation();
        return Remember(key, Hurting(new NewsFamily(key + rival.Story).Write(QUORE_GIRLJELOUS),
            (RelacionesMNG.GIRLFRIEND, JealousyCosts), (rival.Present, -ShareLostToJealousy * rival.Value)));
    }

    public static MessageNewspaper? CheckQuore_Gadgets() =>
        Purchase(Luxury.HasTecnology, Luxury.ItemTecnology, "K_CNEWS_StyleGadget", QUORE_GADGETS, () => Luxury.HasTecnology = false);

    public static MessageNewspaper? CheckQuore_Houses() =>
        Purchase(Luxury.HasHouse, Luxury.ItemHouse, "K_CNEWS_StyleProperty", QUORE_HOUSES, () => Luxury.HasHouse = false);

    public static MessageNewspaper? CheckQuore_Vehicles() =>
        Purchase(Luxury.HasVehicle, Luxury.ItemVehicle, "K_CNEWS_StyleVehicle", QUORE_VEHICLES, () => Luxury.HasVehicle = false);

    public static MessageNewspaper? CheckQuore_StyleLow() => Tell(
        !IsStar && Luxury.getSumaLujoComprados() <= MostLuxuryOfAMiser
            && CompetitionManager.Instance.TemporadaActual.PartidosAcumulados >= MatchesUntilStyleCounts && HappensIn(2, of: 9),
        NewsFamily.styleLow, QUORE_STYLELOW);

    public static MessageNewspaper? CheckQuore_GirlScandal() => Fresh(ScandalKey, () =>
    {
        if (Relations.getGirlfriend is not (> ScandalsAbove and < ScandalsBelow)) return null;
        var isBig = HappensIn(1, of: 12);
        if (!isBig && HappensIn(1, of: 2)) return null;
        return Hurting((isBig ? NewsFamily.scandalHigh : NewsFamily.scandalLow).Write(QUORE_GIRLSCANDAL),
            (Relations.getEntrenadorName, isBig ? BigScandalCosts : SmallScandalCosts));
    });

    public static MessageNewspaper? CheckQuore_Gambling() => Fresh(GamblingKey, () => Messages.CheckGamblingTooMuch()
        ? Hurting(new NewsFamily(Relations.HasGirlfriend() ? "K_CNEWS_GirlGambling" : GamblingKey).Write(QUORE_GAMBLING),
            (Relations.getEntrenadorName, GamblingCosts), (Relations.getFansName, GamblingCosts))
        : null);

    static bool HappensIn(int cases, int of) => Dice.Whole(0, of) < cases;

    static MessageNewspaper? Tell(bool holds, NewsFamily family, MSG_NewsTypes type) =>
        holds ? Fresh(family.Key, () => family.Write(type)) : null;

    static MessageNewspaper? Purchase(bool isNew, string item, string key, MSG_NewsTypes type, Action markAsTold)
    {
        if (Tell(isNew && !IsStar, new(key), type) is not { } story) return null;
        markAsTold();
        var name = NameToSpritesAndLocatizationDB.getItemLocalization(item) ?? item;
        return story.With("$item", name).With("$property", name).With("$vehicle", name) with { ItemName = item };
    }
}
