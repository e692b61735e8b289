using System.Globalization;

namespace Game.Career.Player;

/// <summary>Reads the values of an account, which are all texts. One that is missing or unreadable gives the fallback.</summary>
static class AccountTexts
{
    public static int Whole(this Dictionary<string, string> data, string key, int fallback) =>
        double.TryParse(data.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? (int)Math.Round(number) : fallback;

    public static bool Flag(this Dictionary<string, string> data, string key) =>
        bool.TryParse(data.GetValueOrDefault(key), out var flag) && flag;

    public static T Record<T>(this Dictionary<string, string> data, string key) where T : class, new() =>
        ServiceJson.ReadText<T>(data.GetValueOrDefault(key, ""));
}
