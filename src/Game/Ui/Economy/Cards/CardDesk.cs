using static Game.Services.AnalyticsMNG;

namespace Game.Ui.Economy;

/// <summary>What the panels about a card share: their place over the menu, and paying with coins or with gems for those missing.</summary>
static class CardDesk
{
    public static T OpenOverMenu<T>(string layout) where T : class =>
        Menu_Production_LS.Instance.Find("/Menu_ROOT/UI Root").Add<T>(layout);

    /// <summary>
    /// Sells a card's next level. The account is told at once; the shown coins fall later, during the upgrade's animation.
    /// </summary>
    public static void SellUpgrade(CardBase card, bool isTutorial, Action show)
    {
        var price = card.CoinsNeededForNextLevel;
        if (PlayerMNG.Instance.getCoins >= price) Upgrade(VirtualCurrency.Coins, price);
        else
        {
            GemTopUp.OfferMissingCoins(price, gems => Upgrade(VirtualCurrency.Gems, gems));
            SoundMNG.Instance.SoundCancel();
        }

        void Upgrade(VirtualCurrency currency, int paid)
        {
            show();
            InventoryManager.Instance.SendUpgrade(card, isTutorial, withGems: currency == VirtualCurrency.Gems,
                () => AnalyticsMNG.Instance.SpendVirtualCurrency(currency, paid, ItemNames.CardUpdate, card.ID));
        }
    }
}
