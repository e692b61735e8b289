/*
 * Holds the fixed list of sponsors that SponsorAds walks through by index.
 */
namespace Game.Services;

/// <summary>What one sponsor shows. The tones are colours of the theme.</summary>
sealed record SponsorAdvert(string Brand, string Picture, string Slogan, string Ground, string Light)
{
    /// <summary>
    /// The order here is the order of showing, and the list must not be empty, because the turn is
    /// divided by its length. Slogans are text keys that SponsorSpot looks up, while brands are
    /// shown as written.
    /// </summary>
    public static readonly SponsorAdvert[] All =
    [
        new("Zappora", "Item_Sponsor_01", "K_Spot_Drink", "purple", "mint"),
        new("Tredmara", "Item_Sponsor_02", "K_Spot_Boots", "teal", "gold"),
        new("Pulsewick", "Item_Sponsor_06", "K_Spot_Headphones", "blue", "coral"),
        new("Korvalt", "Item_Sponsor_08", "K_Spot_Watch", "ember", "gold"),
        new("Fizzolo", "Item_Sponsor_05", "K_Spot_Burger", "blue", "sky"),
        new("Brumble", "Item_Sponsor_04", "K_Spot_Hoodie", "plum", "gold"),
        new("Aerivo", "Item_Sponsor_03", "K_Spot_Shirt", "blue", "orchid"),
        new("Oakum & Sons", "Item_Sponsor_07", "K_Spot_Ring", "purple", "sky"),
    ];
}
