using System.Globalization;

namespace Game.Characters;

/// <summary>Profiles call colours "color1", "color2" and so on. Those of other players may hold anything.</summary>
public static class LookColors
{
    const string Prefix = "color";
    const int UsualHair = 4, UsualSkin = 0;

    public static IReadOnlyList<SKColor> Hair => MatchAvatarAspectConfigMNG.HairColorValues;
    /// <summary>The skin colours that a match uses, so that he looks the same in the menu and on the pitch.</summary>
    public static IReadOnlyList<SKColor> Skin => [.. SkinMaterials.Select(skin => skin.Color("_Color"))];

    internal static Material[] SkinMaterials => [Material.Find("Skin0"), Material.Find("Skin1"), Material.Find("Skin2")];

    public static string NameOf(int index) => $"{Prefix}{index + 1}";
    public static int HairIndex(string? name) => IndexOf(name, Hair.Count) ?? UsualHair;
    public static int SkinIndex(string? name) => IndexOf(name, Skin.Count) ?? UsualSkin;

    /// <summary>The tint that gives this skin to a picture which is drawn with the palest.</summary>
    public static SKColor OverPaleSkin(string? name)
    {
        var (skin, pale) = (Skin[SkinIndex(name)], Skin[0]);
        return new(Share(skin.Red, pale.Red), Share(skin.Green, pale.Green), Share(skin.Blue, pale.Blue));

        static byte Share(byte part, byte of) => (byte)(byte.MaxValue * part / of);
    }

    static int? IndexOf(string? name, int count)
    {
        if (name?.StartsWith(Prefix, StringComparison.Ordinal) != true) return null;
        var isNumber = int.TryParse(name.AsSpan(Prefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var number);
        return isNumber && number >= 1 && number <= count ? number - 1 : null;
    }
}
