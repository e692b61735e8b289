namespace Game.Economy;

/// <summary>The bundles of the account's catalogue that its store has on offer: shows them in the shop, and buys them.</summary>
public sealed class OffersManager : Component, ISingle
{
    public const string OFFER_IDENTIFIER = "Offer", SOFT_COIN_IDENTIFIER = PlayfabManager.COINS, HARD_COIN_IDENTIFIER = PlayfabManager.GEMS;
    const string StoreId = "Offers";

    /// <summary>The offers' names in the store, in the catalogue's order.</summary>
    readonly List<string> m_StoredOffersID = [];
    readonly Dictionary<string, (StoreItemModel Entry, CatalogItem Item)> stored = [];
    readonly Dictionary<string, OfferGUI> m_Offers = [];
    HashSet<string> bought = [];
    SceneObject? m_OffersContent;
    bool m_IAPLoaded, isBuying;

    /// <summary>What a bought offer held. The account has given it already.</summary>
    public Signal<float> OnBuySoftCoinCallback = new(), OnBuyHardCoinCallback = new();
    public Signal<string> OnBuyItemCallback = new();
    /// <summary>The widgets have been made.</summary>
    public Signal OnOffersLoaded = new();

    public string OfferGUIPrefab { get; set; } = nameof(OfferGUIZV);
    public LocalCustomDataBase OffersLocalData { get; } = new();

    static PlayfabManager Account => PlayfabManager.Instance;
    static PlayerMNG Player => PlayerMNG.Instance;

    /// <summary>Asks for the service's time, its store, what was bought before, and the catalogue.</summary>
    public void StoreOfffersID() => Account.SetPlayfabTime(() => Account.GetStore(StoreId, store => AskForBought(store.Store), StayEmpty));

    void AskForBought(List<StoreItemModel> store) => Account.GetBoughtOffers(before =>
    {
        bought = [.. before.Offers];
        AskForCatalogue(store);
    });

    void AskForCatalogue(List<StoreItemModel> store) => Account.GetCatalog(catalogue =>
    {
        AddOffersFromCatalog(catalogue, store);
        InstantiateOffers();
    }, StayEmpty);

    /// <summary>After a failure the shop has no offers, and asks again when the menu is next shown.</summary>
    static void StayEmpty() => Debugger.Log("SHOP", "The offers could not be loaded.");

    /// <summary>The fourth of the five parts of an offer's name in the catalogue is its name in the store.</summary>
    public void AddOffersFromCatalog(List<CatalogItem> catalogue, List<StoreItemModel> store)
    {
        m_StoredOffersID.Clear();
        foreach (var item in catalogue.Where(item => item.ItemClass == OFFER_IDENTIFIER))
        {
            if (item.ItemId.Split('.') is not [_, _, _, var id, _] || store.Find(entry => entry.ItemId == id) is not { } entry) continue;
            if (item.Bundle is null) Debugger.LogWarning("SHOP", $"Error cargando oferta: {id} - it holds nothing");
            else
            {
                StoreOfferId(id);
                UpdateIAPBundledData(entry, item);
            }
        }
        m_IAPLoaded = true;
    }

    void StoreOfferId(string id) => m_StoredOffersID.Add(id);

    /// <summary>The store's entry has an offer's rules, the catalogue's item its contents and price.</summary>
    void UpdateIAPBundledData(StoreItemModel entry, CatalogItem item) => stored[entry.ItemId] = (entry, item);

    public void InstantiateOffers()
    {
        if (m_OffersContent.OrNone() is { } container) InstantiateOffers(container);
    }

    /// <summary>Fills the container with the offers that are on now, at once or when they have come.</summary>
    public void InstantiateOffers(SceneObject offersContent)
    {
        m_OffersContent = offersContent;
        if (!m_IAPLoaded)
        {
            if (Account.LoggedIn) StoreOfffersID();
            return;
        }
        foreach (var widget in m_Offers.Values) widget.OrNone()?.Object.Destroy();
        m_Offers.Clear();
        foreach (var offer in m_StoredOffersID.Distinct().Select(id => LoadOffer(id, GetLocalizedName(id))))
            if (offer.IsActive(Clock.Service, bought.Contains(offer.ID)))
                (m_Offers[offer.ID] = offersContent.Add<OfferGUI>(OfferGUIPrefab)).Init(offer);
        OnOffersLoaded.Raise();
    }

    public string GetLocalizedName(string id) => OffersLocalData.GetOfferCustomData(id)?.LocalizedName ?? "";

    public OfferData LoadOffer(string id, string localizedName)
    {
        var (entry, item) = stored[id];
        var offer = new OfferData(id, localizedName, GetOfferItemsData(item.Bundle!))
        {
            Price = CatalogProducts.PriceOf(item),
            BuyOnlyOnce = bool.TryParse(entry.BuyOnlyOnce, out var onlyOnce) && onlyOnce,
        };
        offer.TryLoadLimitedTime(entry, Clock.Service);
        return offer;
    }

    static List<ItemOfferData> GetOfferItemsData(CatalogItem.BundleInfo bundle) =>
        [.. GetOfferCurrencies(bundle), .. GetOfferBundledItems(bundle)];

    static IEnumerable<ItemOfferData> GetOfferCurrencies(CatalogItem.BundleInfo bundle) =>
        (bundle.BundledVirtualCurrencies ?? []).Select(money => new ItemOfferData(money.Key, ItemType.Currency, money.Value));

    static IEnumerable<ItemOfferData> GetOfferBundledItems(CatalogItem.BundleInfo bundle) =>
        (bundle.BundledItems ?? []).Select(item => new ItemOfferData(item, ItemType.Item, 1));

    /// <summary>The account takes the gems and gives the contents; the game then reads both. One purchase at a time.</summary>
    public void BuyOffer(OfferData offer, Vector3 spawnPosition, Action? onSuccess, Action? onFail)
    {
        if (isBuying) return;
        isBuying = true;
        Account.BuyItem(offer.ID, PlayfabManager.BuyType.COINS, 0, withGems: false,
            sold => OnBuyOfferSuccess(offer, spawnPosition, onSuccess), () => OnBuyOfferFailed(onFail));
    }

    public void OnBuyOfferSuccess(OfferData offer, Vector3 spawnPosition, Action? onSuccess)
    {
        isBuying = false;
        Debugger.Log("SHOP", "Compra realizada con éxito.");
        Player.FetchCurrencyStatus();
        Player.FetchUserInventory(null, true);
        GiveOfferVisualContent(offer, spawnPosition);
        if (offer.BuyOnlyOnce)
        {
            bought.Add(offer.ID);
            if (offer.HasLimitedTime) offer.EndOffer();
            else m_Offers.GetValueOrDefault(offer.ID).OrNone()?.EndOffer();
        }
        onSuccess?.Invoke();
    }

    public void GiveOfferVisualContent(OfferData offer, Vector3 spawnPosition)
    {
        foreach (var item in offer.Items)
            if (item.Type == ItemType.Item) OnBuyItemCallback.Raise(item.ID);
            else if (item.ID == SOFT_COIN_IDENTIFIER) OnBuySoftCoinCallback.Raise(item.Amount);
            else if (item.ID == HARD_COIN_IDENTIFIER) OnBuyHardCoinCallback.Raise(item.Amount);
    }

    public void OnBuyOfferFailed(Action? onFail)
    {
        isBuying = false;
        Debugger.Log("SHOP", "Error al comprar.");
        onFail?.Invoke();
    }
}
