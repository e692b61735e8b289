using static Game.Ui.Economy.ShopGUI.ShopTab;

namespace Game.Ui.Economy;

/// <summary>The shop's page: four tabs, whose shelves are filled anew whenever one is chosen or something was bought.</summary>
public class ShopGUI : ShopBaseGUI
{
    public enum ShopTab { ENERGY = 1, RESOURCES, LUXURY, COINS, NONE }

    const float CenterAfterSeconds = 0.1f;

    ShopTabs tabs = null!;
    ShopShelves shelves = null!;
    Scroll shopScrollView = null!;
    Widget offline = null!;
    Widget? OffersContainer;
    CustomInputEventsController? customShopIEventsController;
    LuxuryPanelGUI? panelLuxury;
    float verticalScrollValue;
    bool m_packsCentered;

    public ShopTab currentShopTabSelected { get; private set; } = NONE;
    /// <summary>The path of the page.</summary>
    public string findChildPrefix { get; set; } = "Panel_MainNav/ScrollView/Table/Container_Shop";
    /// <summary>The game's page in a social network, for the popup of a gift code.</summary>
    public string SocialPage { get; set; } = "";

    protected SceneObject Page => Find(findChildPrefix);
    static ShopMNG Shop => ShopMNG.Instance;

    protected override void Created()
    {
        SetReferences();
        Get<MainNavigationGUI>().OnEnabledCallback += OnMainNavigationEnabled;
        Shop.OnForceFullRefresh += ForceFullRefresh;
        Shop.m_OnProductsLoaded += ForceFullRefresh;
        Texts.LanguageChanged += ForceFullRefresh;
        // An upgrade from a card's tile can bring a level, and the boxes of the old one are then no longer sold.
        PlayerMNG.Instance.OnLevelUpdatedCallback += ForceFullRefresh;
        OffersManager.Instance.OnOffersLoaded += ShowOffers;
    }

    void OnMainNavigationEnabled()
    {
        if (OffersContainer is not null) OffersManager.Instance.InstantiateOffers(OffersContainer.Find("Table"));
        if (currentShopTabSelected != LUXURY) ForceFullRefresh();
        else SetLuxuryTabSelected();
    }

    protected virtual void SetReferences()
    {
        var body = Page.Find("Container_Shop_Tabs");
        tabs = new(body, TabButtonOf, Select);
        shelves = new(this);
        shopScrollView = body.Find<Scroll>("ScrollView");
        OffersContainer = shopScrollView.FindOrNone<Widget>("Container_Offers");
        offline = shopScrollView.Find<Widget>("Container_Offline");
        offline.Find<Button>("Button_Retry").Tapped += OnInternetConnectionRetry;
        customShopIEventsController = Page.GetOrNone<CustomInputEventsController>();
        panelLuxury = Page.FindOrNone<LuxuryPanelGUI>("Luxury_Panel");
        Page.FindOrNone<Button>("Container_Coupon/Button_Coupon")?.Tapped += GiftCodeButton;
    }

    protected virtual string TabButtonOf(ShopTab tab) => $"Tab_{ShopTabs.NameOf(tab)}";

    public void SetDrinksTabSelected() => Select(ENERGY);
    public void SetResourcesTabSelected() => Select(RESOURCES);
    public void SetLuxuryTabSelected() => Select(LUXURY);

    /// <summary>The other half of the luxury tab.</summary>
    public void SetLooksSelected()
    {
        SetLuxuryTabSelected();
        panelLuxury?.OpenOnAppearance();
    }

    public override void SetCoinsTabSelected() => Select(COINS);
    public void UpdateSelectedTab() => Select(currentShopTabSelected == NONE ? RESOURCES : currentShopTabSelected);

    void Select(ShopTab tab)
    {
        FX.Clear();
        Debugger.Log("TMP", $"Tab {(tab == ENERGY ? "DRINKS" : tab.ToString())} seleccionada");
        currentShopTabSelected = tab;
        tabs.SetTabSubelementsOnAndOff(tab);
        shopScrollView.Active = tab != LUXURY;
        panelLuxury?.Object.Active = tab == LUXURY;
        // A hidden page is filled when the menu comes back.
        if (!Page.ActiveInHierarchy) return;
        Populate();
        if (tab == LUXURY) panelLuxury?.OpenOnLuxury();
        else shopScrollView.Reset();
        if (tab == RESOURCES && m_packsCentered) CenterOnPacks();
    }

    /// <summary>Only the chosen tab has tiles, so no countdown runs behind another.</summary>
    void Populate()
    {
        tabs.ClearTables();
        ShowOffers();
        offline.Active = currentShopTabSelected is ENERGY or COINS && !Shop.IsCatalogueLoaded;
        if (offline.Active || tabs.TableOf(currentShopTabSelected) is not { } table) return;
        switch (currentShopTabSelected)
        {
            case ENERGY: shelves.PopulateEnergyTab(table, connected: true); break;
            case RESOURCES: shelves.PopulateResourcesTab(table, connected: true); break;
            case COINS: shelves.PopulateCurrencyTab(table); break;
        }
    }

    void ShowOffers() => OffersContainer?.Active =
        currentShopTabSelected == RESOURCES && OffersContainer.Find("Table").Children.Any(offer => offer.Exists());

    /// <summary>The list keeps its place, and rewards go on flying. The other tabs are filled when they are chosen.</summary>
    public void ForceFullRefresh()
    {
        if (currentShopTabSelected is NONE or LUXURY || !Page.ActiveInHierarchy) return;
        SaveScrollViewState();
        Populate();
        RestoreScrollViewState();
    }

    protected virtual void SaveScrollViewState() => verticalScrollValue = shopScrollView.Offset;
    protected virtual void RestoreScrollViewState() => shopScrollView.Offset = verticalScrollValue;

    void RefreshOrSelect(ShopTab tab)
    {
        if (currentShopTabSelected == tab) ForceFullRefresh();
        else Select(tab);
    }

    public override void UpdateDrinkTab()
    {
        RefreshOrSelect(ENERGY);
        Debugger.Log("SHOP", "ShopGUI: Actualizada tab de bebidas.");
    }

    public override void UpdateResourceTab()
    {
        if (currentShopTabSelected != RESOURCES) return;
        CardPurchaseGUI.InstanceOrNone?.OnClickClose();
        BoxPurchaseGUI.InstanceOrNone?.OnClickClose();
        ForceFullRefresh();
        Debugger.Log("SHOP", "ShopGUI: Actualizada tab de recursos.");
    }

    public override void UpdateLuxuryTab()
    {
        panelLuxury?.Refresh();
        Debugger.Log("SHOP", "ShopGUI: Actualizada tab de lujo.");
    }

    public override void UpdateCoinTab() => RefreshOrSelect(COINS);
    public override void OnDrinkOwnedDrink(string pitem) { }

    /// <summary>The layouts of the panels that the tiles of cards and boxes open.</summary>
    public static string GetPanelBuyCards() => "Panel_CardBuy";
    public static string GetPanelBuyBox() => "Panel_BoxBuy";

    /// <summary>Lets the panel that a tile has opened lie in front of this shop.</summary>
    public virtual T InFront<T>(T panel) where T : Component => panel;

    public override void CenterOnCoins() => CallAfter(CenterAfterSeconds, DelayedCenterOnCoins);

    void DelayedCenterOnCoins()
    {
        if (currentShopTabSelected == COINS && tabs.TableOf(COINS) is { } packs) shopScrollView.GoTo(packs);
    }

    /// <summary>When the resources are chosen next, the list goes down to the offers.</summary>
    public void SetPacksCentered() => m_packsCentered = true;

    public void CenterOnPacks()
    {
        if (OffersContainer is { Active: true }) shopScrollView.GoTo(OffersContainer);
        m_packsCentered = false;
    }

    /// <summary>Drags are locked to one direction while the shop is the chosen page.</summary>
    public void InterceptCameraUIEvents(bool pintercept) => customShopIEventsController?.IsEnabled = pintercept;

    public override void OnNoInternetConnection() => UpdateSelectedTab();
    public override void OnNoPlayfabConnection() => UpdateSelectedTab();
    public void OnPlayfabConnectionRetry() => UpdateDrinkTab();

    public void OnInternetConnectionRetry() => Shop.CheckForInternetConnection(isConnected =>
    {
        if (IsDestroyed) return;
        if (isConnected) Select(currentShopTabSelected == NONE ? COINS : currentShopTabSelected);
        else ZVPopUpMNG.Instance.ShowPopUpOk("K_ConnectionIssue", "", "K_Ok", button => OnPopUp());
    });

    /// <summary>The shop takes no coupons, and their button stays hidden.</summary>
    public void GiftCodeButton() { }
    public void UpdateGiftCodeBtn() { }

    public void OnPopUp() => ZVPopUpMNG.Instance.DismissPopUp();

    public void OnPopUpButton(PopUpButtons bt, string code)
    {
        if (bt == PopUpButtons.BT_EXTRA && SocialPage != "") Device.OpenLink(SocialPage);
        OnPopUp();
    }
}
