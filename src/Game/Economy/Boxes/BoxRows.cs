using System.Globalization;

namespace Game.Economy;

/// <summary>Makes boxes of the rows of the card database.</summary>
static class BoxRows
{
    public static List<BoxBase> Read(int level, BoxTypes? type = null)
    {
        var filters = new Dictionary<string, string> { [DBConnection.BOX_LEVEL] = level.ToString(CultureInfo.InvariantCulture) };
        if (type is not null) filters[DBConnection.BOX_TYPE] = $"{type}";
        return DBConnection.Instance.GetBoxes(filters)?.ConvertAll(Build) ?? [];
    }

    static BoxBase Build(Dictionary<string, string> row) => new(row[DBConnection.BOX_ITEMID], Number<int>(row[DBConnection.BOX_LEVEL]),
        CardBase.ParseStringToEnum<BoxTypes>(row[DBConnection.BOX_TYPE]), Number<int>(row[DBConnection.BOX_GEMS_COST]),
        Number<int>(row[DBConnection.BOX_CARDS_AMOUNT]), Number<int>(row[DBConnection.BOX_COINS_REWARD]),
        ByRarity<int>(row[DBConnection.BOX_GUARANTEED]), ByRarity<float>(row[DBConnection.BOX_PERCENTAGE]));

    /// <summary>Reads "Rare*2#Epic*1".</summary>
    static Dictionary<CardRarity, T> ByRarity<T>(string joined) where T : IParsable<T> => joined.Split('#').Select(pair => pair.Split('*'))
        .ToDictionary(pair => CardBase.ParseStringToEnum<CardRarity>(pair[0]), pair => Number<T>(pair[1]));

    static T Number<T>(string text) where T : IParsable<T> => T.Parse(text, CultureInfo.InvariantCulture);
}
