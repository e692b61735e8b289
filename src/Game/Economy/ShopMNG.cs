namespace Game.Economy;

/// <summary>What the shop sells, and for how much.</summary>
public sealed class ShopMNG : Component, ISingle
{
    readonly Dictionary<string, CardBase> cards = [];

    /// <summary>All coin prices and wages are multiples of this.</summary>
    public int CoinsScale { get; set; } = 50;
    public DateTime LastTimeChecked { get; set; }
    /// <summary>The cards of the day, by identifier.</summary>
    public Dictionary<string, CardBase> GetComprableCards() => cards;
    public Dictionary<string, ComprableItemLuxury> GetLuxury() => [];
    public Dictionary<string, Comprable> GetAllComprables() => [];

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
