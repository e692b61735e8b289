/*
 * Fills the database with the reward boxes and the chances of each card rarity in them. Write
 * creates both tables, then makes the five basic types for each level out of the "boxes" table,
 * where a cell holds the value at the first and the last level. Derive comes last, because it
 * reads those rows back and makes the silver and gold boxes from them.
 */
namespace Forge.Economy;

/// <summary>One box of each type for each level of the player.
/// Silver boxes are larger small ones, and gold boxes larger goals boxes.</summary>
static class BoxTable
{
    const int Levels = 20;
    static readonly string[] types = ["Small", "Goals", "Big", "Magic", "Super"];
    /// <summary>How many times the cards and coins of a small box are in a silver one, and of a goals box in a gold one.</summary>
    const float StoSCards = 1.5f, StoSCoins = 1.5f, GtoGCards = 1.5f, GtoGCoins = 1.5f;
    /// <summary>
    /// A further family needs only an entry here, as long as its From is one of the basic types.
    /// </summary>
    static readonly (string From, string To, float Cards, float Coins)[] families =
        [("Small", "Silver", StoSCards, StoSCoins), ("Goals", "Gold", GtoGCards, GtoGCoins)];

    public static void Write(Database database)
    {
        database.Execute("""
            CREATE TABLE BOX (id INTEGER PRIMARY KEY AUTOINCREMENT, itemId TEXT NOT NULL UNIQUE, level INTEGER NOT NULL,
                type TEXT NOT NULL, cardsAmount INTEGER NOT NULL, coinsReward INTEGER NOT NULL, gemsCost INTEGER NOT NULL);
            CREATE TABLE BOX_CARDS_PERCENTAGE (boxId INTEGER NOT NULL, cardRarity TEXT NOT NULL,
                guaranteed INTEGER NOT NULL, percentage NUMERIC NOT NULL);
            """);
        // A type that stands twice in the table throws here, and one that is missing throws when
        // its box is written.
        var rows = EconomyTable.Read("boxes").ToDictionary(row => row["type"]);
        for (var level = 1; level <= Levels; level++)
            foreach (var type in types) WriteBox(database, rows[type], type, level);
        Derive(database);
    }

    static void WriteBox(Database database, EconomyTable.Row row, string type, int level)
    {
        // Runs from 0 at level 1 to 1 at level 20. The float 1f keeps the division from being one
        // of whole numbers. For "4-12" at level 10 it is 9/19, so the value is 4 + 8 * 0.474 =
        // 7.79, rounded to 8.
        var part = (level - 1) / (Levels - 1f);
        int Whole(string column) => (int)MathF.Round(row.At(column, part));
        database.Change(
            "INSERT INTO BOX (itemId, level, type, cardsAmount, coinsReward, gemsCost) VALUES ($id, $level, $type, $cards, $coins, $gems)",
            ("id", $"{type}Box{level}"), ("level", level), ("type", type), ("cards", Whole("cards")), ("coins", Whole("coins")),
                ("gems", Whole("gems")));
        // MAX(id) is the box inserted just above, so its chances must follow before the next box.
        // Common cards have no columns of their own: none is sure, and their chance is 100.
        foreach (var (rarity, name) in new[] { ("Common", ""), ("Rare", "rare"), ("Epic", "epic"), ("Legendary", "legendary") })
            database.Change("INSERT INTO BOX_CARDS_PERCENTAGE VALUES ((SELECT MAX(id) FROM BOX), $rarity, $sure, $chance)",
                ("rarity", rarity), ("sure", name == "" ? 0 : Whole($"{name} sure")),
                    ("chance", name == "" ? 100 : Math.Round((double)row.At($"{name} chance", part), 2)));
    }

    static void Derive(Database database)
    {
        // Silver and Gold are no From of a family, so a derived box is never derived from again.
        foreach (var box in database.Rows("SELECT * FROM BOX ORDER BY id"))
            foreach (var (from, to, cards, coins) in families.Where(family => family.From == box["type"]))
            {
                // Only the front of the name is changed: "SmallBox3" becomes "SilverBox3". The
                // cast cuts off fractions, so 5 cards become 7, not 8. The cost in gems stays that
                // of the source.
                database.Change("INSERT INTO BOX (itemId, level, type, cardsAmount, coinsReward, gemsCost) "
                    + "VALUES ($id, $level, $type, $cards, $coins, $gems)",
                    ("id", to + box["itemId"][from.Length..]), ("level", box["level"]), ("type", to),
                        ("cards", (int)(int.Parse(box["cardsAmount"]) * cards)), ("coins", (int)(int.Parse(box["coinsReward"]) * coins)),
                        ("gems", box["gemsCost"]));
                // The new box takes over the chances of its source unchanged. It is the one with
                // the highest id, so this must directly follow its insert.
                database.Change("INSERT INTO BOX_CARDS_PERCENTAGE SELECT (SELECT MAX(id) FROM BOX), cardRarity, guaranteed, percentage "
                    + "FROM BOX_CARDS_PERCENTAGE WHERE boxId = $id", ("id", box["id"]));
            }
    }
}
