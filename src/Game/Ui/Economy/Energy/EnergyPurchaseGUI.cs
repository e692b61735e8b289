namespace Game.Ui.Economy;

/// <summary>The panel that sells energy. With a full bar it offers only the day without limits. The first refill is free.</summary>
public sealed class EnergyPurchaseGUI : ShopBaseGUI, ISingle
{
    const string Refill = "Container_Base/Container_RefillEnergy", FirstTime = "Container_FirstTimeNotSummoned";

    [Child("Container_Base/Container_FullEnergy")] readonly Widget m_containerFullEnergy = null!;
    [Child(Refill)] readonly Widget m_containerRefillEnergy = null!;
    [Child(Refill + "/Container_EnergyRecoveryTimer/Label_Time")] readonly Label m_refillTimerLabel = null!;
    [Child("Container_Base/Container_Offline")] readonly Widget offline = null!;
    [Child("Container_Base/Container_Offline/Button_Retry")] readonly Button retry = null!;
    [Child("Container_Base/Button_Cancel")] readonly Button close = null!;
    [Child(FirstTime)] readonly Widget m_containerFirstTimeRefill = null!;
    [Child(FirstTime + "/ButtonHaveEnergy/Base_Border")] readonly Button takeFree = null!;

    bool m_playfabConnected, m_onMatch;

    static PlayerMNG Player => PlayerMNG.Instance;

    public static void ShowEnergyPurchasePanel(bool onMatch)
    {
        if (EnergyPurchaseGUI.InstanceOrNone is not null) return;
        var root = Scenes.Root.Find(onMatch ? "/MatchGamePlay_Root/UI Root" : "/Menu_ROOT/UI Root");
        root.Add<EnergyPurchaseGUI>("Panel_Energy_Purchase").m_onMatch = onMatch;
    }

    protected override void Created()
    {
        close.Tapped += OnButtonClose;
        retry.Tapped += OnInternetConnectionRetry;
        takeFree.Tapped += OnFreeEnergyClick;
        Player.OnEnergyDataUpdatedCallback += OnEnergyUpdated;
        ShopMNG.Instance.m_OnProductsLoaded += OnPlayfabConnectionRetry;
    }

    protected override void Started() => InitPanel(false);

    public void ShowFirstTimeRefill() => (m_containerFirstTimeRefill.Active, Find("Container_Base").Active) = (true, false);

    public void InitPanel(bool flag) => ShowPanel(connected: true);

    public void ShowPanel(bool connected)
    {
        if (m_containerFirstTimeRefill.Active) return;
        m_playfabConnected = connected;
        offline.Active = !ShopMNG.Instance.IsCatalogueLoaded;
        if (offline.Active) return;
        if (Player.HasMaxEnergy()) ShowFullEnergyMode();
        else ShowRefillMode();
    }

    public void OnEnergyUpdated()
    {
        if (m_containerRefillEnergy.Active && Player.HasMaxEnergy()) ShowFullEnergyMode();
    }

    public void ShowFullEnergyMode()
    {
        (m_containerFullEnergy.Active, m_containerRefillEnergy.Active) = (true, false);
        var table = m_containerFullEnergy.Find("Table");
        table.Clear();
        table.Add<ShopEnergyConfigurer>("Container_Energy_24_Shop").SetConfig("Energy24", this);
    }

    public void ShowRefillMode()
    {
        (m_containerFullEnergy.Active, m_containerRefillEnergy.Active) = (false, true);
        var table = m_containerRefillEnergy.Find("Table");
        table.Clear();
        var refills = ShopEnergyConfigurer.AddAll(table.Add("Container_Energy_Shop_Table"), this);
        var video = m_onMatch ? null : ShopEnergyVideoConfigurer.AddTo(table);
        if (m_playfabConnected) return;
        // The day without limits, which is the last tile, stays on sale.
        foreach (var tile in refills.SkipLast(1)) tile.DisableButton();
        video?.DisableButton();
    }

    protected override void Frame()
    {
        if (m_containerRefillEnergy.Active)
            m_refillTimerLabel.TickAsClock(TimeSpan.FromSeconds(Math.Max(0, EnergyOverTimeMNG.Instance.RemainingSeconds)));
    }

    public void OnFreeEnergyClick()
    {
        Player.TakeFreeRefill();
        OnButtonClose();
    }

    public void OnButtonClose()
    {
        Object.Destroy();
        if (!m_onMatch) return;
        if (Player.getEnergyPieces() < 1) ReplayMNG.Instance.CancelRetry();
        else RetryGUI.Instance.OnRetryClick();
    }

    public override void SetCoinsTabSelected() => ShopPopUpGUI.OpenOnCoins();
    public override void OnNoInternetConnection() => InitPanel(false);
    public override void OnNoPlayfabConnection() => InitPanel(false);
    public void OnPlayfabConnectionRetry() => InitPanel(false);

    public void OnInternetConnectionRetry() =>
        ShopMNG.Instance.CheckForInternetConnection(isConnected => this.OrNone()?.InitPanel(isConnected));

    // A purchase closes the panel, so there is nothing to fill anew.
    public override void UpdateDrinkTab() { }
    public override void UpdateResourceTab() { }
    public override void UpdateLuxuryTab() { }
    public override void UpdateCoinTab() { }
    public override void OnDrinkOwnedDrink(string pitem) { }
}
