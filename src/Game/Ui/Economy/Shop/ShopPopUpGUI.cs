/*
 * Runs the shop as a popup made from a copy of its layout. A caller opens it and then calls one of
 * the methods that enable tabs, which show the wanted buttons and keep the close callback; Started
 * reads the stored flags and selects the first tab. The counters follow the player's coins and
 * gems through callbacks, and ClosePopUp invokes the close callback and destroys the popup.
 */
namespace Game.Ui.Economy;

/// <summary>The shop over another screen, with only the tabs that this one asks for. Its tabs are set before its first frame.</summary>
public sealed class ShopPopUpGUI : ShopGUI
{
    const string Layout = "Shop_PopUp", Drinks = "Tab_Drinks", Resources = "Tab_Resources", Coins = "Tab_Coins", Alone = "Tab_Coins_Alone";

    [Child("Panel_ShopPopup/Container_Shop/Container_Coin/Label_Value")] readonly Label coins = null!;
    [Child("Panel_ShopPopup/Container_Shop/Container_Gem/Label_Value")] readonly Label gems = null!;
    [Child("Panel_ShopPopup/Container_Shop/Button_Close")] readonly Button close = null!;

    bool coinsSelectedByDefault, gemsSelectedByDefault, m_isDrinksStore, m_isResourcesStore;
    Action? m_onFinishedCallback;

    static PlayerMNG Player => PlayerMNG.Instance;

    public static ShopPopUpGUI Open() => Template.Find(Layout).Copy().Get<ShopPopUpGUI>();

    /// <summary>For a player who is short of money.</summary>
    public static void OpenOnCoins(Action? onClosed = null, bool centerOnCoins = false)
    {
        var shop = Open();
        shop.SetCoinsTabEnabled(onClosed);
        shop.SetCoinsSelectedByDefault(centerOnCoins);
    }

    /// <summary>
    /// Replaces ShopGUI's Created without calling it, so the page's refreshes on a new language,
    /// level or set of offers are not subscribed here. SetReferences must still be called, since it
    /// makes the tabs and shelves.
    /// </summary>
    protected override void Created()
    {
        // Flying rewards look for the counters under this name.
        Object.Name = Layout;
        SetReferences();
        close.Tapped += ClosePopUp;
        Player.OnCoinsUpdatedCallback += ShowMoney;
        Player.OnGemsUpdatedCallback += ShowMoney;
        ShopMNG.InstanceOrNone?.m_OnProductsLoaded += ForceFullRefresh;
        ShowMoney();
        coins.Finish();
        gems.Finish();
    }

    protected override void Started()
    {
        // Coins win over the flags of the two stores. With no flag set, no tab is selected and the
        // shop stays on NONE.
        if (coinsSelectedByDefault)
        {
            SetCoinsTabSelected();
            if (!gemsSelectedByDefault) CenterOnCoins();
        }
        else if (m_isDrinksStore) SetDrinksTabSelected();
        else if (m_isResourcesStore) SetResourcesTabSelected();
    }

    /// <summary>
    /// This layout has the button of ENERGY under "Tab_Drinks", where the base would look for
    /// "Tab_Energy".
    /// </summary>
    protected override string TabButtonOf(ShopTab tab) => tab == ShopTab.ENERGY ? Drinks : base.TabButtonOf(tab);

    void ShowMoney() => (coins.Number, gems.Number) = (Player.getCoins, Player.getGems);

    public void SetCoinsTabEnabled(Action? closeCallback) => Offer(closeCallback, Alone);

    public void SetDrinksTabEnabled(Action? closeCallback)
    {
        m_isDrinksStore = true;
        Offer(closeCallback, Drinks, Coins);
    }

    public void SetResourcesTabEnabled(Action? closeCallback)
    {
        m_isResourcesStore = true;
        Offer(closeCallback, Resources, Coins);
        // A box opens in the menu, which the popup would cover.
        PlayfabManager.Instance.OnOpeningBox += ClosePopUp;
    }

    void Offer(Action? closeCallback, params string[] shown)
    {
        m_onFinishedCallback = closeCallback;
        foreach (var tab in new[] { Drinks, Resources, Coins, Alone }) Page.Find($"Container_Shop_Tabs/{tab}").Active = shown.Contains(tab);
    }

    /// <summary>
    /// The second flag only suppresses the scrolling: with centerOnCoins false, Started selects the
    /// coins tab but does not go to the packs.
    /// </summary>
    public void SetCoinsSelectedByDefault(bool centerOnCoins) => (coinsSelectedByDefault, gemsSelectedByDefault) = (true, !centerOnCoins);

    public override void UpdateResourceTab()
    {
        // In a popup opened for drinks or coins, this does nothing.
        if (m_isResourcesStore) base.UpdateResourceTab();
    }

    public override T InFront<T>(T panel)
    {
        Object.Add(panel.Object);
        return panel;
    }

    public void ClosePopUp()
    {
        // The callback runs first, while the popup still exists.
        m_onFinishedCallback?.Invoke();
        Object.Destroy();
    }
}
