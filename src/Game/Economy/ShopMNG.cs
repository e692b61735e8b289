namespace Game.Economy;

/// <summary>What the shop sells, and for how much.</summary>
public sealed class ShopMNG : Component, ISingle
{
    readonly Dictionary<string, ComprableItemLuxury> luxury = [];
    Dictionary<string, CardBase> cards = [];

    /// <summary>All coin prices and wages are multiples of this.</summary>
    public int CoinsScale { get; set; } = 50;
    public DateTime LastTimeChecked { get; set; }
    /// <summary>How often each item was bought today.</summary>
    public Dictionary<string, int> PurchasedProducts { get; private set; } = [];
    /// <summary>The cards of the day, by identifier.</summary>
    public Dictionary<string, CardBase> GetComprableCards() => cards;
    public Dictionary<string, ComprableItemLuxury> GetLuxury() => luxury;
    public Dictionary<string, Comprable> GetAllComprables() =>
        cards.Values.Concat<Comprable>(luxury.Values).ToDictionary(item => item.Name);

    public void SetPurchasedProducts(Dictionary<string, int> purchases) => PurchasedProducts = purchases;

    /// <summary>The shop is never without cards: an empty offer leaves the old one.</summary>
    public void UpdateBuyableCards(Dictionary<string, CardBase> offer)
    {
        if (offer.Count == 0) Debugger.Log("CARDS", "ESTO NO DEBERIA PASAR.");
        else cards = offer;
        foreach (var card in cards.Values) card.UpdateIncreasingPrice();
    }

    public void LoadBuyableCards(ZVDailyCardsResult dailyCards)
    {
        cards.Clear();
        foreach (var sold in new[] { dailyCards.DailyCards?.CommonCard, dailyCards.DailyCards?.RareCard, dailyCards.DailyCards?.EpicCard })
        {
            if (sold is null || CardsManager.Instance.GetCardByID(sold.ItemId) is not { } card) continue;
            cards[card.ID] = card;
            card.UpdateIncreasingPrice();
        }
    }
}
