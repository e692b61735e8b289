/*
 * Translates an item into the body parts that CharacterCustomizationModel switches off or on. Two
 * tables go by type and length, for items that name no parts to hide, and Named converts the parts
 * that an item lists itself.
 */
using static Game.Characters.Customization.SkinPart;

namespace Game.Characters.Customization;

/// <summary>Which parts of the body an item hides, and which it lays bare.</summary>
static class Coverage
{
    public static SkinPart[] HiddenByDefault(CustomizationItemData item) => (item.Type, item.Length) switch
    {
        (CustomizationItemType.Helmet, _) => [Head],
        (CustomizationItemType.Shirt, ItemLength.Short) => [Chest],
        (CustomizationItemType.Shirt, ItemLength.Medium) => [Chest, UpperArm],
        (CustomizationItemType.Shirt, ItemLength.Long) => [Chest, UpperArm, LowerArm],
        (CustomizationItemType.Pants, ItemLength.Short) => [UpperLeg],
        (CustomizationItemType.Pants, ItemLength.Medium) => [UpperLeg, Knees],
        (CustomizationItemType.Pants, ItemLength.Long) => [UpperLeg, Knees, LowerLeg],
        (CustomizationItemType.Shoes, _) => [Foot],
        _ => [],
    };

    /// <summary>
    /// Uncovers what a longer item worn before may have hidden: after long trousers, medium ones
    /// hide upper leg and knees but bring back the lower leg.
    /// </summary>
    public static SkinPart[] ShownByDefault(CustomizationItemData item) => (item.Type, item.Length) switch
    {
        (CustomizationItemType.Pants, ItemLength.Short) => [Knees, LowerLeg],
        (CustomizationItemType.Pants, ItemLength.Medium) => [LowerLeg],
        (CustomizationItemType.Shirt, ItemLength.Short) => [UpperArm, LowerArm],
        (CustomizationItemType.Shirt, ItemLength.Medium) => [LowerArm],
        (CustomizationItemType.Hat, _) => [Head],
        _ => [],
    };

    /// <summary>
    /// The two enums are matched by the text of their names. A new member without a namesake in
    /// SkinPart needs its own case, or Enum.Parse throws.
    /// </summary>
    public static SkinPart[] Named(IEnumerable<CustomizationItemVisibility> names) => [.. names.SelectMany(name => name switch
    {
        CustomizationItemVisibility.All => Enum.GetValues<SkinPart>(),
        CustomizationItemVisibility.Chest or CustomizationItemVisibility.Arms => [],
        _ => [Enum.Parse<SkinPart>(name.ToString())],
    })];
}
