namespace Game.Economy;

/// <summary>Helpers for enums, such as the kinds of cards and the shop's tabs.</summary>
public static class CardTypeMethods
{
    /// <summary>"TACTIC" gives "Tactic".</summary>
    public static string GetCamelCaseString<T>(this T kind) where T : struct, Enum
    {
        var name = kind.ToString();
        return name[..1].ToUpperInvariant() + name[1..].ToLowerInvariant();
    }

    public static int Length<T>(this T _) where T : struct, Enum => Enum.GetValues<T>().Length;
}
