namespace Game.Ui.Economy;

/// <summary>In which order the looks of a category stand on their shelf.</summary>
public static class AppearanceOrder
{
    static readonly string[] defaults = [DressedAvatar.defaultHairStyle, "CamisetaTirantes02", DressedAvatar.defaultPants];
    /// <summary>These are special items, but unlike the others they are not sorted to the front.</summary>
    static readonly string[] costumes = ["Payaso", "GreenMask", "Fiesta"];

    static readonly string[] specials =
    [
        .. costumes, "Tattoo_05", "Tattoo_06", "Gorra01", "ChaquetaTraje06", "PantalonPegado05", "Zapatillas05", "GorraAtrasGafas",
        "CamisaFuera03", "PantalonCorto03", "Zapatillas04",
    ];

    enum Place { Nothing, Default, Special, Available, Locked, Hidden }

    public static bool IsSpecialItem(string itemName) => specials.Any(itemName.Contains);

    /// <summary>A special item stays a secret while it is locked.</summary>
    public static List<AppearanceShopItem> Of(IEnumerable<AppearanceShopItem> items) =>
    [
        .. items.Where(item => PlaceOf(item) != Place.Hidden).OrderBy(PlaceOf)
            .ThenBy(item => PlaceOf(item) == Place.Locked ? item.UnlockLevel : 0),
    ];

    static Place PlaceOf(AppearanceShopItem item) => item switch
    {
        { IsNothing: true } => Place.Nothing,
        _ when defaults.Contains(item.ItemName) => Place.Default,
        { State: LuxuryPanelGUI.ItemState.LOCKED } => IsSpecialItem(item.ItemName) ? Place.Hidden : Place.Locked,
        _ => IsSpecialItem(item.ItemName) && !costumes.Any(item.ItemName.Contains) ? Place.Special : Place.Available,
    };
}
