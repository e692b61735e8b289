using System.Text.Json.Nodes;

namespace Game.Career.Player;

/// <summary>
/// Menus show the look of the profile, and matches an AgentStyleAndColor. The account keeps one text that gives both: the style, with
/// his clothes beside it.
/// </summary>
static class PlayerLook
{
    public static AgentStyleAndColor StyleOf(UserProfileData profile) =>
        StyleOf(profile.HairStyle, profile.HairColor, profile.FacialHairStyle, profile.FacialHairColor, profile.SkinColor);

    /// <summary>Another player's. What is missing in his profile gives the usual colours, and no hair.</summary>
    public static AgentStyleAndColor StyleOf(Dictionary<string, string> profile)
    {
        return StyleOf(Text("HairStyle"), Text("HairColor"), Text("FacialHairStyle"), Text("FacialHairColor"), Text("SkinColor"));

        string Text(string key) => profile.GetValueOrDefault(key, "");
    }

    static AgentStyleAndColor StyleOf(string hair, string hairColor, string facialHair, string facialHairColor, string skin) => new()
    {
        hairStyle = hair.Trim(),
        facialHairStyle = facialHair.Trim(),
        hairColorIndex = LookColors.HairIndex(hairColor),
        facialHairColorIndex = LookColors.HairIndex(facialHairColor),
        skinColor = LookColors.SkinIndex(skin),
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
