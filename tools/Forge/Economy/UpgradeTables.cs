/*
 * Writes what each step of a card's level costs and gives. Three tables hold copies, coins and
 * experience with one row for each rarity, and CARD_UPGRADE_INFO points to them for each pair of
 * type and rarity. The ids are computed by the two KeyOf methods instead of being left to the
 * database, so that rows can refer to each other without a lookup.
 */
namespace Forge.Economy;

/// <summary>What raising a card needs and gives, by rarity. All types of a rarity share one row.</summary>
static class UpgradeTables
{
    /// <summary>
    /// These are the column names in the CSV file, and with "level" before them those in the
    /// database.
    /// </summary>
    static readonly string[] levels = ["2", "3", "4", "5", "6", "7", "8", "9", "10"];

    public static void Write(Database database)
    {
        var columns = string.Join(", ", levels.Select(level => $"level{level} INTEGER NOT NULL"));
        foreach (var table in new[] { "UPGRADE_REQUIRED_CARDS", "UPGRADE_REQUIRED_COINS", "UPGRADE_LEVEL_GAIN" })
            database.Execute($"CREATE TABLE {table} (id INTEGER PRIMARY KEY AUTOINCREMENT, {columns})");
        database.Execute("CREATE TABLE CARD_UPGRADE_INFO (id INTEGER PRIMARY KEY AUTOINCREMENT, typeKey TEXT NOT NULL, "
            + "rarityKey TEXT NOT NULL, upgradeCardsId INTEGER NOT NULL, upgradeCoinsId INTEGER NOT NULL, "
            + "upgradeLevelGainId INTEGER NOT NULL)");

        foreach (var row in EconomyTable.Read("upgrades"))
        {
            var table = row["what"] switch
            {
                "copies" => "UPGRADE_REQUIRED_CARDS",
                "coins" => "UPGRADE_REQUIRED_COINS",
                "experience" => "UPGRADE_LEVEL_GAIN",
                _ => throw row.Fault("what")
            };
            // The id comes from the rarity, so the same rarity twice for one "what" breaks the
            // primary key.
            database.Change($"INSERT INTO {table} (id, {string.Join(", ", levels.Select(level => $"level{level}"))}) "
                + $"VALUES ({KeyOf(row.Member<CardRarity>("rarity"))}, {string.Join(", ", levels.Select(row.Whole))})");
        }

        // One key serves all three references, because a rarity has the same id in each of the
        // three tables.
        foreach (var type in Enum.GetValues<CardTypes>())
            foreach (var rarity in Enum.GetValues<CardRarity>())
                database.Change("INSERT INTO CARD_UPGRADE_INFO VALUES ($id, $type, $rarity, $key, $key, $key)", ("id", KeyOf(type, rarity)),
                    ("type", type.ToString()), ("rarity", rarity.ToString()), ("key", KeyOf(rarity)));
    }

    static int KeyOf(CardRarity rarity) => (int)rarity + 1;
    /// <summary>
    /// Cards store this id, so it must match the rows written above. With four rarities, type 1 and
    /// rarity 2 give 1 * 4 + 2 + 1 = 7.
    /// </summary>
    public static int KeyOf(CardTypes type, CardRarity rarity) => (int)type * Enum.GetValues<CardRarity>().Length + (int)rarity + 1;
}
