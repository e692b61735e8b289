using System.Text.Json.Nodes;

namespace Game.Career.Player;

/// <summary>
/// Menus show the look of the profile, and matches an AgentStyleAndColor. The account keeps one text that gives both: the style, with
/// his clothes beside it.
/// </summary>
static class PlayerLook
{
    public static AgentStyleAndColor StyleOf(UserProfileData profile) => new()
    {
        hairStyle = profile.HairStyle.Trim(),
        facialHairStyle = profile.FacialHairStyle.Trim(),
        hairColorIndex = LookColors.HairIndex(profile.HairColor),
        facialHairColorIndex = LookColors.HairIndex(profile.FacialHairColor),
        skinColor = LookColors.SkinIndex(profile.SkinColor),
    };

    public static string Write(UserProfileData profile)
    {
        var look = JsonNode.Parse(StyleOf(profile).ToJSON())!;
        (look["hat"], look["shirt"], look["pants"]) = (profile.Hat, profile.Shirt, profile.Pants);
        (look["shoes"], look["tattoo"]) = (profile.Shoes, profile.Tattoo);
        return look.ToJsonString();
    }

    /// <summary>Reads a look into a profile. If it names no clothes, as that of a new career, he keeps those that he wears.</summary>
    public static void Read(string json, UserProfileData profile)
    {
        var style = AgentStyleAndColor.FromJSON(json);
        (profile.HairStyle, profile.HairColor) = (ItemName(style.hairStyle), LookColors.NameOf(style.hairColorIndex));
        profile.FacialHairStyle = ItemName(style.facialHairStyle);
        profile.FacialHairColor = LookColors.NameOf(style.facialHairColorIndex);
        profile.SkinColor = LookColors.NameOf(style.skinColor);

        var look = JsonNode.Parse(json)!;
        profile.Hat = (string?)look["hat"] ?? profile.Hat;
        profile.Shirt = (string?)look["shirt"] ?? profile.Shirt;
        profile.Pants = (string?)look["pants"] ?? profile.Pants;
        profile.Shoes = (string?)look["shoes"] ?? profile.Shoes;
        profile.Tattoo = (string?)look["tattoo"] ?? UserProfileData.DefaultTattoo;
    }

    static string ItemName(string? style) => string.IsNullOrEmpty(style) ? Wardrobe.Nothing : style;
}
