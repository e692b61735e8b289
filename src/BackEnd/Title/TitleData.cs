using System.Text.Json;

namespace BackEnd;

/// <summary>The values of the game that the service may set.
/// The game takes them over by name, and the rules here count with the same numbers.</summary>
static class TitleData
{
    static readonly Lazy<Dictionary<string, string>> texts =
        new(() => TitleFile.Read<Dictionary<string, JsonElement>>("account/title.json")
        .ToDictionary(pair => pair.Key, pair => pair.Value.ToString()));

    static readonly Dictionary<string, float[]> lists = [];

    public static IReadOnlyDictionary<string, string> Texts => texts.Value;

    public static float Number(string name) => Numbers(name)[0];
    public static int Whole(string name) => (int)Number(name);

    /// <summary>A single number is a list of one.</summary>
    public static float[] Numbers(string name)
    {
        if (lists.TryGetValue(name, out var known)) return known;
        var text = Texts.GetValueOrDefault(name) ?? throw ContentException.Unknown("title data", name, Texts.Keys);
        return lists[name] = text.StartsWith('[')
            ? JsonSerializer.Deserialize<float[]>(text)!
            : [float.Parse(text, System.Globalization.CultureInfo.InvariantCulture)];
    }

    /// <summary>The gems that pay for coins which the player lacks.</summary>
    /// <param name="rounding">To the nearest number, unless what is sold has another rule.</param>
    public static int GemsFor(int missingCoins, Func<float, float>? rounding = null)
    {
        var ratio = Number(missingCoins switch
        {
            < 1000 => "LOW_GEM_COIN_RATIO",
            > 10000 => "HIGH_GEM_COIN_RATIO",
            _ => "MID_GEM_COIN_RATIO"
        });
        return Math.Max(1, (int)(rounding ?? MathF.Round)(ratio * missingCoins));
    }
}
