using System.Globalization;

namespace Game.Economy;

partial class CardsManager
{
    /// <summary>Tactics have the pictures of their place, not of their name.</summary>
    static readonly Dictionary<string, string> tacticSprites = new()
    {
        ["Tactic_Attack_Contra"] = "Spr_Attack_Epic_01",
        ["Tactic_Attack_Posesion"] = "Spr_Attack_Epic_02",
        ["Tactic_Attack_Direct"] = "Spr_Attack_Epic_03",
        ["Tactic_Defense_Catenazo"] = "Spr_Defense_Epic_01",
        ["Tactic_Defense_Zona"] = "Spr_Defense_Epic_02",
        ["Tactic_Defense_Presion"] = "Spr_Defense_Epic_03"
    };

    void LoadCards()
    {
        if (CardsLoaded) return;
        foreach (var row in DBConnection.Instance.GetCards() ?? [])
            try { Add(Build(row)); }
            catch (Exception error) when (error is ContentException or FormatException)
            {
                Log.Error($"card '{row[DBConnection.CARD_ITEMID]}'", error);
            }
        foreach (var rarity in Enum.GetValues<CardRarity>())
            m_experience[rarity] = DBConnection.Instance.GetExperienceByRarity(rarity.ToString());
        CardsLoaded = true;
    }

    void Add(CardBase card)
    {
        m_allCardsDictionary.Add(card.ID, card);
        m_cardsByRarity[card.CardRarity].Add(card);
    }

    static CardBase Build(Dictionary<string, string> row)
    {
        var additive = Numbers(row[DBConnection.CARD_SKILLS_UPGRADE_ADDITIVE]);
        var multiplicative = Numbers(row[DBConnection.CARD_SKILLS_UPGRADE_MULTIPLICATIVE]);
        // An additive growth of 0 says that the skill grows by a part of itself.
        var growth = Enum.GetValues<CardSkills>()
            .ToDictionary(skill => skill, skill => additive[(int)skill] != 0 ? CardUpgradeTypes.Additive : CardUpgradeTypes.Multiplicative);
        var id = row[DBConnection.CARD_ITEMID];
        var card = new CardBase(id, row[DBConnection.CARD_TACTIC], CardBase.ParseStringToEnum<CardTypes>(row[DBConnection.CARD_TYPE]),
            CardBase.ParseStringToEnum<CardRarity>(row[DBConnection.CARD_RARITY]), Whole(row[DBConnection.CARD_MAX_LEVEL]),
            Wholes(row[DBConnection.CARD_UPGRADE_CARDS]), Wholes(row[DBConnection.CARD_UPGRADE_COST]),
            Enum.GetValues<CardSkills>().Zip(Wholes(row[DBConnection.CARD_BASE_SKILL])).ToDictionary(),
            growth, growth.ToDictionary(skill => skill.Key,
                skill => (skill.Value == CardUpgradeTypes.Additive ? additive : multiplicative)[(int)skill.Key]),
            Whole(row[DBConnection.CARD_UNLOCK_LEVEL]));
        card.SpriteName = tacticSprites.GetValueOrDefault(id, card.SpriteName!);
        return card;
    }

    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    static int[] Wholes(string joined) => [.. joined.Split('#').Select(Whole)];
    static float[] Numbers(string joined) => [.. joined.Split('#').Select(text => float.Parse(text, CultureInfo.InvariantCulture))];
}
