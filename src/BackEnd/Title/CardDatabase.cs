using System.Globalization;

namespace BackEnd;

/// <summary>All cards and boxes, from the same file that the game reads.</summary>
static class CardDatabase
{
    public static readonly string[] Rarities = ["Common", "Rare", "Epic", "Legendary"];

    static readonly Lazy<(Dictionary<string, CardRecord> Cards, Dictionary<string, BoxRecord> Boxes)> content = new(Read);

    public static IReadOnlyDictionary<string, CardRecord> Cards => content.Value.Cards;
    public static IReadOnlyDictionary<string, BoxRecord> Boxes => content.Value.Boxes;

    public static CardRecord Card(string id) => Cards.GetValueOrDefault(id) ?? throw Refusal.NotFound($"card '{id}'");
    public static BoxRecord Box(string id) => Boxes.GetValueOrDefault(id) ?? throw Refusal.NotFound($"box '{id}'");
    public static BoxRecord Box(string type, int level) =>
        Boxes.Values.FirstOrDefault(box => box.Type == type && box.Level == level)
            ?? throw Refusal.NotFound($"{type} box of level {level}");

    static (Dictionary<string, CardRecord>, Dictionary<string, BoxRecord>) Read()
    {
        using var database = Database.OpenToRead(Content.PathOfMade("Database.db"));
        var upgrades = database.Rows("SELECT * FROM UPGRADE_REQUIRED_CARDS").ToDictionary(row => row["id"], Levels);
        var costs = database.Rows("SELECT * FROM UPGRADE_REQUIRED_COINS").ToDictionary(row => row["id"], Levels);
        var gains = database.Rows("SELECT * FROM UPGRADE_LEVEL_GAIN").ToDictionary(row => row["id"], Levels);
        var cards = database.Rows("SELECT * FROM CARD c, CARD_UPGRADE_INFO i WHERE c.cardUpgradeInfoId = i.id").Select(row =>
            new CardRecord(row["itemId"], row["typeKey"], row["rarityKey"], Whole(row["unlockLevel"]), Whole(row["maxLevel"]),
                upgrades[row["upgradeCardsId"]], costs[row["upgradeCoinsId"]], gains[row["upgradeLevelGainId"]]));
        var shares = database.Rows("SELECT * FROM BOX_CARDS_PERCENTAGE").ToLookup(row => row["boxId"]);
        var boxes = database.Rows("SELECT * FROM BOX").Select(row =>
            new BoxRecord(row["itemId"], row["type"], Whole(row["level"]), Whole(row["cardsAmount"]), Whole(row["coinsReward"]),
                Whole(row["gemsCost"]),
                shares[row["id"]].ToDictionary(share => share["cardRarity"], share => Whole(share["guaranteed"])),
                shares[row["id"]]
                    .ToDictionary(share => share["cardRarity"], share => float.Parse(share["percentage"], CultureInfo.InvariantCulture))));
        return (cards.ToDictionary(card => card.Id), boxes.ToDictionary(box => box.Id));
    }

    static int[] Levels(Dictionary<string, string> row) => [.. Enumerable.Range(2, 9).Select(level => Whole(row[$"level{level}"]))];
    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
