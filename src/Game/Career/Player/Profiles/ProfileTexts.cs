/*
 * Turns a UserProfileData into a flat dictionary of texts and back, with cups, awards and bought
 * items each packed as a list into a single text. ReadAll demands the basic keys and then calls
 * ReadExtras for those that may be missing; there a missing key mostly leaves the profile's value
 * as it was. Both readers fill the profile they are given, so its earlier content matters. The
 * list methods share Text and Nodes, which convert between a text and a list of SaveNode.
 */
using System.Globalization;
using Game.App.Saves;
using static Game.Career.Player.UserProfileData;

namespace Game.Career.Player;

/// <summary>A public profile as texts by key. Other games read the keys: they stay, also where reader and writer differ.</summary>
static class ProfileTexts
{
    /// <summary>
    /// Sets which kinds ReadAwards returns and in what order. A kind that is not listed here is
    /// written by WriteAwards but not read back.
    /// </summary>
    static readonly PlayerAward[] awardsAsRead =
        [PlayerAward.POTY_Club, PlayerAward.POTY_League, PlayerAward.POTY_National, PlayerAward.POTY_World, PlayerAward.POTY_Young];

    public static Dictionary<string, string> Write(UserProfileData p)
    {
        // The keys are a contract with other readers, and some differ from the property names:
        // Shirt goes out as TShirt, and EquippedBoots as Boots.
        List<(string Key, object Value)> values =
        [
            ("HairColor", p.HairColor), ("FacialHairColor", p.FacialHairColor), ("HairStyle", p.HairStyle),
            ("FacialHairStyle", p.FacialHairStyle), ("Tattoo", p.Tattoo), ("SkinColor", p.SkinColor), ("Number", p.Number),
            ("Hat", p.Hat), ("TShirt", p.Shirt), ("Pants", p.Pants), ("Shoes", p.Shoes), ("Name", p.Name),
            ("Level", p.Level), ("Experience", p.Experience), ("Club", p.Club), ("ClubName", p.ClubName), ("Nation", p.Nation),
            ("Age", p.Age), ("TransferValue", p.TransferValue), ("Goals", p.Goals), ("Matches", p.Matches),
            ("SocialPercent", p.SocialPercent), ("LifestylePercent", p.LifestylePercent),
            ("StatPower", p.StatPower), ("StatTechnique", p.StatTechnique), ("StatFreeKicks", p.StatFreeKicks),
            ("Boots", p.EquippedBoots), ("BootsLevel", p.EquippedBootsLevel), ("Trainer", p.EquippedTrainer),
            ("TrainerLevel", p.EquippedTrainerLevel), ("Agent", p.EquippedAgent), ("AgentLevel", p.EquippedAgentLevel),
            ("Coins", p.Coins), ("Gems", p.Gems), ("Cups", WriteCups(p.Cups)), ("Awards", WriteAwards(p.Awards)),
        ];
        // An empty list leaves the key out, and ReadExtras takes a missing key for an empty list.
        if (p.BoughtItems.Count > 0) values.Add(("BoughtItems", WriteItems(p.BoughtItems)));
        values.Add(("ShirtColorData", p.ShirtColorData));
        // The invariant culture writes 0.5 with a point on any device. ToDictionary throws on a
        // repeated key, so a key may be listed only once above.
        return values.ToDictionary(value => value.Key, value => Convert.ToString(value.Value, CultureInfo.InvariantCulture)!);
    }

    public static void ReadAll(Dictionary<string, string> data, UserProfileData p)
    {
        (p.HairColor, p.HairStyle, p.SkinColor, p.Tattoo) = (data["HairColor"], data["HairStyle"], data["SkinColor"], data["Tattoo"]);
        (p.FacialHairColor, p.FacialHairStyle) = (data["FacialHairColor"], data["FacialHairStyle"]);
        (p.Hat, p.Shirt, p.Pants, p.Shoes) = (data["Hat"], data["TShirt"], data["Pants"], data["Shoes"]);
        p.Name = Label.Shorten(data["Name"]);
        (p.Number, p.Level, p.Nation, p.Age, p.Coins) = (Whole("Number"), Whole("Level"), Whole("Nation"), Whole("Age"), Whole("Coins"));
        (p.TransferValue, p.Goals, p.Matches) = (Whole("TransferValue"), Whole("Goals"), Whole("Matches"));
        (p.SocialPercent, p.LifestylePercent) = (Whole("SocialPercent"), Whole("LifestylePercent"));
        (p.StatPower, p.StatTechnique, p.StatFreeKicks) = (Skill("StatPower"), Skill("StatTechnique"), Skill("StatFreeKicks"));
        (p.Cups, p.Awards) = (ReadCups(data["Cups"]), ReadAwards(data["Awards"]));
        // Write does not give speed and fight, so a text made by it leaves these two as they are
        // in p.
        if (data.ContainsKey("StatSpeed")) p.StatSpeed = Skill("StatSpeed");
        if (data.ContainsKey("StatFight")) p.StatFight = Skill("StatFight");
        // Looks for EquippedBoots where Write uses Boots, so boots from Write's text are not taken
        // over here. The same holds for trainer and agent.
        ReadCard("EquippedBoots", ref p.EquippedBoots, ref p.EquippedBootsLevel);
        ReadCard("EquippedTrainer", ref p.EquippedTrainer, ref p.EquippedTrainerLevel);
        ReadCard("EquippedAgent", ref p.EquippedAgent, ref p.EquippedAgentLevel);
        // ReadExtras can also be called alone, so it reads hat, cups and awards a second time
        // here, with the same result.
        ReadExtras(data, p);

        // Strict on purpose of the basic keys: a missing key or a text that is no whole number
        // throws, whereas data.Whole is given a fallback.
        int Whole(string key) => int.Parse(data[key], CultureInfo.InvariantCulture);
        // Some devices write a decimal comma.
        float Skill(string key) => float.Parse(data[key].Replace(',', '.'), CultureInfo.InvariantCulture);

        // Without the card's own key neither value changes, even if a level is there. With the
        // card but no level, the present level is handed over as the fallback.
        void ReadCard(string key, ref string id, ref int level)
        {
            if (data.TryGetValue(key, out var card)) (id, level) = (card, data.Whole($"{key}Level", level));
        }
    }

    /// <summary>What may be missing.</summary>
    public static void ReadExtras(Dictionary<string, string> data, UserProfileData p)
    {
        (p.Gems, p.Experience) = (data.Whole("Gems", p.Gems), data.Whole("Experience", p.Experience));
        (p.BestGoals, p.BestPosition) = (data.Whole("BestGoals", p.BestGoals), data.Whole("BestPosition", p.BestPosition));
        (p.Likes, p.ProfileViews) = (data.Whole("Likes", p.Likes), data.Whole("ProfileViews", p.ProfileViews));
        (p.Hat, p.ShirtColorData) = (data.GetValueOrDefault("Hat", p.Hat), data.GetValueOrDefault("ShirtColorData", p.ShirtColorData));
        // A missing key keeps the cups that p has, while a list that is present replaces them all;
        // nothing is merged.
        if (data.TryGetValue("Cups", out var cups)) p.Cups = ReadCups(cups);
        if (data.TryGetValue("Awards", out var awards)) p.Awards = ReadAwards(awards);
        // Here a missing key does not keep the old value but clears the list, to match Write.
        p.BoughtItems = ReadItems(data.GetValueOrDefault("BoughtItems", ""));
    }

    /// <summary>
    /// The dictionary's own key is not written. ReadCups makes it again from TLA, so the two should
    /// agree.
    /// </summary>
    public static string WriteCups(OrderedDictionary<string, CompetitionData> cups) => Text(cups.Values.Select(competition => new SaveNode
    {
        ["TLA"] = competition.TLA,
        ["SpriteName"] = competition.spriteName,
        ["Copas"] = SaveNode.List(competition.cups.Select(cup =>
            new SaveNode { ["Year"] = cup.year, ["Phase"] = cup.phase, ["Team"] = cup.team, ["TeamNationTLA"] = cup.teamNationTLA })),
    }));

    /// <summary>
    /// Keeps the order of the list. The TLA becomes the key and must occur once, because building
    /// the dictionary throws on a duplicate.
    /// </summary>
    public static OrderedDictionary<string, CompetitionData> ReadCups(string json) => new(Nodes(json).Select(node =>
        KeyValuePair.Create(node["TLA"].Text, new CompetitionData(node["SpriteName"].Text, node["TLA"].Text,
            [.. node["Copas"].Select(CupOf)]))));

    static CupData CupOf(SaveNode cup) =>
        new(cup["Year"].Int, cup["Phase"].Int, Label.Shorten(cup["Team"].Text), Label.Shorten(cup["TeamNationTLA"].Text));

    /// <summary>
    /// Flattens the lists into one, in which each award names its kind, such as POTY_Club. A kind
    /// with an empty list leaves no entry.
    /// </summary>
    public static string WriteAwards(OrderedDictionary<PlayerAward, List<AwardData>> awards) => Text(awards.SelectMany(kind =>
        kind.Value.Select(award => new SaveNode { ["Type"] = kind.Key.ToString(), ["Team"] = award.team, ["Year"] = award.year })));

    public static OrderedDictionary<PlayerAward, List<AwardData>> ReadAwards(string json)
    {
        // Entries with a year of 0 or less are dropped before the sorting by kind. ToList runs
        // this filter once, although the result is searched for each kind.
        var won = Nodes(json).Where(node => node["Year"].Int > 0 && node["Team"].Text != "").ToList();
        // Compares by part of the text, without the prefix, so "POTY_Club" and plain "Club" both
        // count as POTY_Club. Each listed kind gets an entry, with an empty list if nothing was
        // won, and a type that matches none is left out.
        return new(awardsAsRead.Select(kind => KeyValuePair.Create(kind, won
            .Where(node => node["Type"].Text.Contains(kind.ToString().Replace("POTY_", "")))
            .Select(node => new AwardData(node["Year"].Int, Label.Shorten(node["Team"].Text))).ToList())));
    }

    public static string WriteItems(List<string> items) => Text(items.Select(item => (SaveNode)item));
    public static List<string> ReadItems(string json) => [.. Nodes(json).Select(node => node.Text)];

    static string Text(IEnumerable<SaveNode> nodes) => SaveText.Write(SaveNode.List(nodes));
    /// <summary>
    /// The text that ReadExtras passes for missing items is not parsed but answered with
    /// SaveNode.Missing.
    /// </summary>
    static SaveNode Nodes(string json) => json == "" ? SaveNode.Missing : SaveText.Read(json);
}
