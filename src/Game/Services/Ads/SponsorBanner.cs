namespace Game.Services;

/// <summary>A sponsor's name at the top of the window.</summary>
public sealed class SponsorBanner : Component
{
    [Child("Product")] readonly Picture product = null!;
    [Child("Label_Brand")] readonly Label brand = null!;

    internal void Show(SponsorAdvert advert) => (product.Source, brand.Text) = (advert.Picture, advert.Brand);
}
