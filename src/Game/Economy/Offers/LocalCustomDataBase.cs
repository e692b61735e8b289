namespace Game.Economy;

/// <summary>The title and the picture of one offer.</summary>
/// <param name="LocalizedName">A text's key.</param>
/// <param name="Icon">A picture's name.</param>
public sealed record OfferCustomDataBase(string Id, string LocalizedName, string Icon);

/// <summary>How the account's offers are shown: content/economy/offers.json.</summary>
public sealed class LocalCustomDataBase
{
    public List<OfferCustomDataBase> OffersData => field ??= [.. ShopFiles.Read("offers").Select(offer =>
        new OfferCustomDataBase(offer["Id"].Text, offer["LocalizedName"].Text, offer["Icon"].Text))];

    public OfferCustomDataBase? GetOfferCustomData(string id) => OffersData.Find(offer => offer.Id == id);
}
