using static Game.Economy.ShopResourceData;
using static Game.Services.AnalyticsMNG;

namespace Game.Economy;

/// <summary>Carries out a purchase that the player can pay: each kind of item through its own manager.</summary>
public sealed class ShopHelper
{
    const int FewestFlyingCoins = 20, MostFlyingCoins = 60;

    public static ShopHelper Instance { get; } = new();

    static ShopMNG Shop => ShopMNG.Instance;
    static PlayerMNG Player => PlayerMNG.Instance;

    /// <param name="price">What the analytics are told. What is taken is the item's own price.</param>
    /// <param name="withGems">Gems paid for it, or for the coins that were missing.</param>
    public void BuyItem(string pitemid, ItemTab pitemtab, IOnBuyListener? plistener, int price, bool withGems)
    {
        SoundMNG.Instance.SoundComprar();
        if (string.IsNullOrEmpty(pitemid))
        {
            SoundMNG.Instance.SoundCancel();
            return;
        }
        switch (pitemtab)
        {
            case ItemTab.ENERGY:
                Sell(ItemNames.Energy, () => BuyEnergy(pitemid, plistener));
                plistener?.UpdateDrinkTab();
                break;
            case ItemTab.RESOURCES:
                Sell(ItemNames.Resources, () => BuyResource(pitemid, plistener, withGems));
                plistener?.UpdateResourceTab();
                break;
            case ItemTab.LUXURY:
                Sell(ItemNames.Luxury, () => BuyLuxury(pitemid, plistener, withGems));
                plistener?.UpdateLuxuryTab();
                break;
            case ItemTab.COINS when Shop.GetCoins().ContainsKey(pitemid):
                Sell(ItemNames.Coins, () => BuyCoins(pitemid, plistener));
                plistener?.UpdateCoinTab();
                break;
        }

        void Sell(ItemNames kind, Action handOver)
        {
            Report(withGems, price, kind, pitemid);
            handOver();
            Shop.UpdatePurchasedItems(pitemid, 1);
        }
    }

    /// <summary>The game's side of buying copies of a daily card. The card's panel has told the account.</summary>
    public void BuyCards(string itemID, int cardAmount, int value, bool needGems)
    {
        Report(needGems, value, ItemNames.CardShop, itemID);
        SoundMNG.Instance.SoundComprar();
        CardsManager.Instance.PurchaseCard(itemID, cardAmount);
        Shop.UpdatePurchasedItems(itemID, cardAmount);
    }

    static void Report(bool inGems, int price, ItemNames kind, string item) =>
        AnalyticsMNG.Instance.SpendVirtualCurrency(inGems ? VirtualCurrency.Gems : VirtualCurrency.Coins, price, kind, item);

    /// <summary>The game's side of buying energy. <see cref="SendEnergyPurchase"/> tells the account.</summary>
    public void BuyEnergy(string itemID, IOnBuyListener? plistener)
    {
        plistener?.SetLastBoughtItem(itemID);
        DrinksManager.Instance.PurchaseItem(itemID);
        if (plistener is EnergyPurchaseGUI panel) panel.OnButtonClose();
    }

    /// <param name="withGems">Gems paid for coins that were missing.</param>
    public void SendEnergyPurchase(string itemID, bool withGems) => PlayfabManager.Instance.BuyEnergy(itemID, withGems, answer =>
    {
        Player.FetchEnergyStatus();
        Player.FetchCurrencyStatus();
        if (answer is ZVBuyEnergyResult sold) Shop.SyncPurchaseCounterWithPlayfab(sold.ItemId, sold.PurchaseCounter, fullRefresh: true);
    }, onFailed: () =>
    {
        if (PlayfabManager.Instance.LoggedIn) DrinksManager.Instance.TakeBackPoints(Shop.GetEnergyItems()[itemID]);
        // The account may have sold it, and only its answer was lost.
        else PlayfabManager.Instance.OfferRetry(() => SendEnergyPurchase(itemID, withGems));
    });

    public void BuyResource(string itemID, IOnBuyListener? plistener, bool withGems)
    {
        switch (Shop.GetAllComprables().GetValueOrDefault(itemID))
        {
            case CardBase card:
                PlayfabManager.Instance.BuyCard(itemID, 1, withGems, sold => InventoryManager.Instance.AutoEquipCardPurchaseGUI(card));
                CardsManager.Instance.PurchaseCard(itemID, 1);
                break;
            case BoxBase: BoxManager.Instance.PurchaseBox(itemID); break;
        }
    }

    public void BuyLuxury(string pluxuryid, IOnBuyListener? plistener, bool withGems)
    {
        if (!LujoMNG.Instance.ComprarItem(pluxuryid, withGems)) return;
        ContainerHomeGUI.InstanceOrNone?.OnEnergyDataUpdated();
        plistener?.SetLastBoughtItem(pluxuryid);
        MessagesMNG.InstanceOrNone?.UnsetForcedShopping();
    }

    public void BuyCoins(string pcoinsid, IOnBuyListener? plistener)
    {
        var pack = Shop.GetCoins()[pcoinsid];
        plistener?.SetLastBoughtItem(pcoinsid);
        Player.UpdateGems(-pack.Price);
        Player.UpdateCoins(pack.Amount, true);
        PlayfabManager.Instance.BuyCoins(pcoinsid, sold => Player.FetchCurrencyStatus());
        if (lastCoinButtonPressed.OrNone() is { } button)
            FX.Coins(button.Position, FX.CornerCoinPosition(), Math.Clamp(pack.Amount, FewestFlyingCoins, MostFlyingCoins));
    }

    /// <summary>For authors: writes the coins into the first label of that name.</summary>
    public void DEBUGUpdateGUICoins()
    {
        Debugger.LogWarning("SHOP", "The coins are written into their label by hand.");
        Scenes.Root.All<Label>().FirstOrDefault(label => label.Name == "Label_Coins")?.Number = Player.getCoins;
    }
}
