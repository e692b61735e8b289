namespace Game.Characters.Customization;

/// <summary>One item of the catalogue.</summary>
public sealed class CustomizationItemData
{
    public string ID = "";
    public CustomizationItemType Type;
    /// <summary>The name of the wardrobe's item that gives it its shape.</summary>
    public string Mesh = "";
    /// <summary>The mesh's second material is tinted with the first.</summary>
    public bool HasExtraMaterial;
    public ItemLength Length = ItemLength.Medium;
    public bool Active = true;
    public List<Material> variants = [];
    public List<bool> variantsColorable = [];
    public List<ListWrapper>? variantsAvailableColors;
    /// <summary>Without parts to hide, type and length decide what is hidden and shown.</summary>
    public List<CustomizationItemVisibility> hideBodyParts = [], showBodyParts = [];

    public void InitAvailableColors()
    {
        if (variantsAvailableColors is null || variantsAvailableColors.Count < variants.Count)
            variantsAvailableColors = [.. variants.Select(_ => new ListWrapper())];
    }

    public bool IsVariantColorable(int v) => v < variants.Count && variantsColorable.ElementAtOrDefault(v);

    public List<int>? GetVariantColorsID(int v) =>
        IsVariantColorable(v) ? variantsAvailableColors?.ElementAtOrDefault(v)?.myList.ToList() : null;

    public List<SKColor>? GetVariantColors(int v) =>
        GetVariantColorsID(v)?.ConvertAll(index => CharacterCustomization.Instance!.PaletteOf(this)[index]);
}
