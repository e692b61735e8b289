namespace Game.Characters;

/// <summary>All that the avatar can wear. Its name in the shop is the text "K_Look_" and the item's name.</summary>
public sealed class Wardrobe
{
    /// <summary>The name that stands for no item.</summary>
    public const string Nothing = " ";
    public const string FootballBoots = "BotasFutbol";

    /// <summary>Glasses, masks and headphones count as hats.</summary>
    public List<WardrobeItem> Hats = [], Hairs = [], FacialHairs = [], Shirts = [], Pants = [], Shoes = [];

    public static Wardrobe Instance => Tuning.Load<Wardrobe>(nameof(Wardrobe));

    public static IEnumerable<string> Tattoos => TattooArt.Names;

    public IEnumerable<WardrobeItem> All => [.. Hats, .. Hairs, .. FacialHairs, .. Shirts, .. Pants, .. Shoes];

    public static WardrobeItem? Find(List<WardrobeItem> items, string? name) => items.Find(item => item.Name == name);
}
