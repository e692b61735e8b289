/*
 * Records what one character wears in four dictionaries that share the item type as key. AddItem
 * and RemoveItem change all four together, so a type found in Items has its variant, colour and
 * object entry as well. CharacterCustomizationModel creates and destroys the meshes; here they are
 * only referenced.
 */
namespace Game.Characters.Customization;

/// <summary>What one character has on: at most one item of each type.</summary>
public sealed class EquippedCustomizationItems
{
    /// <summary>
    /// Keeps the order in which types were put on, which is also the order of a saved outfit.
    /// </summary>
    public OrderedDictionary<CustomizationItemType, string> Items { get; } = [];
    public Dictionary<CustomizationItemType, int> Variants { get; } = [];
    /// <summary>-1 for an item in its own colour.</summary>
    public Dictionary<CustomizationItemType, int> VariantsColors { get; } = [];
    /// <summary>
    /// The value is null for an item worn without a shape, so Items, not this, tells whether a type
    /// is worn.
    /// </summary>
    public Dictionary<CustomizationItemType, SceneObject?> Objects { get; } = [];

    public void AddItem(CustomizationItemData item, SceneObject? worn, int variant, int color) =>
        (Items[item.Type], Objects[item.Type], Variants[item.Type], VariantsColors[item.Type]) = (item.ID, worn, variant, color);

    public void RemoveItem(CustomizationItemType type)
    {
        Items.Remove(type);
        Objects.Remove(type);
        Variants.Remove(type);
        VariantsColors.Remove(type);
    }

    /// <summary>
    /// Meant for a type that is worn; for another it would leave a colour without an item.
    /// </summary>
    public void SetColor(CustomizationItemType type, int color) => VariantsColors[type] = color;

    public string GetItemID(CustomizationItemType type) => Items.GetValueOrDefault(type, "");
    public int GetVariant(CustomizationItemType type) => Variants.GetValueOrDefault(type, -1);
    public int GetVariantColor(CustomizationItemType type) => VariantsColors.GetValueOrDefault(type, -1);
    public SceneObject? GetObject(CustomizationItemType type) => Objects.GetValueOrDefault(type);

    public EquippedVariant? GetEquippedVariant(CustomizationItemType type) =>
        Items.TryGetValue(type, out var id) ? new(id, GetVariant(type), GetVariantColor(type)) : null;

    /// <param name="variant">-1 for any.</param>
    public bool IsItemEquip(string ID, int variant) =>
        Items.Any(worn => worn.Value == ID && (variant == -1 || Variants[worn.Key] == variant));

    public CustomizationOutFit GetCustomizationOutfit()
    {
        // All three lists are made from this one list of types, which keeps their places aligned.
        // A lone shirt of variant 1 and colour 3 gives one ID, [1] and [3].
        var types = Items.Keys.Where(type => !CharacterCustomization.IsBasic(type)).ToList();
        return new()
        {
            Items = types.ConvertAll(GetItemID),
            Variants = types.ConvertAll(GetVariant),
            VariantsColors = types.ConvertAll(GetVariantColor),
        };
    }
}
