/*
 * Holds the SQL and the column names with which GetCards, GetBoxes and GetExperienceByRarity read
 * the database. The card and box queries end inside their WHERE clause, so that filters beginning
 * with AND can be appended. Values are not written into the text but bound to $rarity, $type and
 * $level by ExecuteQuery.
 */
namespace Game.Economy;

partial class DBConnection
{
    // Several columns of a row are joined to one text, with "#" between the values.
    public static readonly string SELECT_CARDS = $"""
        SELECT c.id, c.itemId, c.tactic, cui.typeKey, cui.rarityKey, c.maxLevel, c.unlockLevel,
            {Joined("urcards.level{0}", Levels)} AS upgradeCards, {Joined("urcoins.level{0}", Levels)} AS upgradeCost,
            {Joined("c.{0}", Skills)} AS baseSkills, {Joined("c.{0}Additive", Skills)} AS skillsUpgradeAdditive,
            {Joined("c.{0}Multiplicative", Skills)} AS skillsUpgradeMultiplicative
        FROM CARD c, CARD_UPGRADE_INFO cui, UPGRADE_REQUIRED_CARDS urcards, UPGRADE_REQUIRED_COINS urcoins
        WHERE c.cardUpgradeInfoId = cui.id AND cui.upgradeCardsId = urcards.id AND cui.upgradeCoinsId = urcoins.id
        """;

    /// <summary>
    /// The leading space matters, since the query before it ends without one.
    /// </summary>
    public const string SELECT_CARDS_BY_RARITY = " AND cui.rarityKey = $rarity";

    /// <summary>A box without percentages is not found.</summary>
    public const string SELECT_BOXES = """
        SELECT b.id, b.itemId, b.level, b.type, b.cardsAmount, b.coinsReward, b.gemsCost,
            GROUP_CONCAT(bcp.cardRarity || '*' || bcp.guaranteed, '#') AS guaranteed,
            GROUP_CONCAT(bcp.cardRarity || '*' || bcp.percentage, '#') AS percentage
        FROM BOX b, BOX_CARDS_PERCENTAGE bcp
        WHERE bcp.boxId = b.id
        """;

    /// <summary>
    /// The grouping must come after the filters. Without it GROUP_CONCAT would fold all boxes into
    /// one row.
    /// </summary>
    public const string SELECT_BOXES_BY_TYPE = " AND b.type = $type", SELECT_BOXES_BY_LEVEL = " AND b.level = $level",
        SELECT_BOXES_GROUP_BY = " GROUP BY b.id";

    /// <summary>
    /// Several upgrade rows can share a rarity and a gain table, and DISTINCT folds their equal
    /// results. The caller reads the first row.
    /// </summary>
    public const string GET_EXPERIENCE_BY_RARITY = """
        SELECT DISTINCT u.level2, u.level3, u.level4, u.level5, u.level6, u.level7, u.level8, u.level9, u.level10
        FROM UPGRADE_LEVEL_GAIN u, CARD_UPGRADE_INFO c
        WHERE u.id = c.upgradeLevelGainId AND c.rarityKey = $rarity
        """;

    /// <summary>
    /// These must match the columns and aliases of SELECT_CARDS, because rows are looked up by
    /// column name.
    /// </summary>
    public const string CARD_ITEMID = "itemId", CARD_TACTIC = "tactic", CARD_TYPE = "typeKey", CARD_RARITY = "rarityKey",
        CARD_MAX_LEVEL = "maxLevel", CARD_UNLOCK_LEVEL = "unlockLevel",
        CARD_UPGRADE_CARDS = "upgradeCards", CARD_UPGRADE_COST = "upgradeCost", CARD_BASE_SKILL = "baseSkills",
        CARD_SKILLS_UPGRADE_ADDITIVE = "skillsUpgradeAdditive", CARD_SKILLS_UPGRADE_MULTIPLICATIVE = "skillsUpgradeMultiplicative";

    /// <summary>
    /// BOX_TYPE and BOX_LEVEL are also the filter keys of GetBoxes and the names of its bound
    /// values.
    /// </summary>
    public const string BOX_ITEMID = "itemId", BOX_LEVEL = "level", BOX_TYPE = "type", BOX_CARDS_AMOUNT = "cardsAmount",
        BOX_COINS_REWARD = "coinsReward", BOX_GEMS_COST = "gemsCost", BOX_GUARANTEED = "guaranteed", BOX_PERCENTAGE = "percentage";

    /// <summary>
    /// A property and not a field, because SELECT_CARDS is built first and would find a field
    /// declared down here still null.
    /// </summary>
    static string[] Levels => ["2", "3", "4", "5", "6", "7", "8", "9", "10"];
    /// <summary>In the order of <see cref="CardSkills"/>.</summary>
    static string[] Skills => ["power", "freeKicks", "technique", "speed", "strength", "salary", "goals", "assist", "sponsor"];

    /// <summary>
    /// For "c.{0}" with power and speed it gives c.power || '#' || c.speed. One NULL column makes
    /// the whole joined text NULL.
    /// </summary>
    static string Joined(string column, string[] names) =>
        string.Join(" || '#' || ", names.Select(name => string.Format(System.Globalization.CultureInfo.InvariantCulture, column, name)));
}
