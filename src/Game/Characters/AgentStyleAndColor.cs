using System.Text.Json.Nodes;

namespace Game.Characters;

/// <summary>Slots of a character that can be changed. Hair and beard belong to the look, the others to the outfit.</summary>
public enum CustomizationItemType { Hair, FacialHair, Hat, Helmet, Shirt, Pants, Shoes, Tatoo, FullBody }

public enum SkinColors { White, Latin, Black, Tan }

/// <summary>One item of a look, as the customisation library asks for it.</summary>
public sealed record EquippedVariant(string Id = "", int Variant = -1, int Color = -1);

/// <summary>How a footballer looks: hair, beard, their colours and his skin.</summary>
public sealed class AgentStyleAndColor
{
    /// <summary>Names of the objects on the head. Empty for none.</summary>
    public string? hairStyle, facialHairStyle;
    public int hairColorIndex, facialHairColorIndex, skinColor;

    /// <summary>The text is kept with the user's account, so the keys must stay.</summary>
    public string ToJSON() => new JsonObject
    {
        ["hairStyle"] = hairStyle ?? "",
        ["facialHairStyle"] = facialHairStyle ?? "",
        ["hairColorIndex"] = hairColorIndex,
        ["facialHairColorIndex"] = facialHairColorIndex,
        ["skinColor"] = skinColor,
    }.ToJsonString();

    public static AgentStyleAndColor FromJSON(string json)
    {
        var look = JsonNode.Parse(json)!.AsObject();
        return new()
        {
            hairStyle = (string?)look["hairStyle"],
            facialHairStyle = (string?)look["facialHairStyle"],
            hairColorIndex = (int?)look["hairColorIndex"] ?? 0,
            facialHairColorIndex = (int?)look["facialHairColorIndex"] ?? 0,
            skinColor = (int?)look["skinColor"] ?? 0,
        };
    }

    /// <summary>Null for what he does not have.</summary>
    public EquippedVariant? GetByType(CustomizationItemType type) => type switch
    {
        CustomizationItemType.Hair when !string.IsNullOrEmpty(hairStyle) => new(hairStyle, Color: hairColorIndex),
        CustomizationItemType.FacialHair when !string.IsNullOrEmpty(facialHairStyle) =>
            new(facialHairStyle, Color: facialHairColorIndex),
        _ => null,
    };
}
