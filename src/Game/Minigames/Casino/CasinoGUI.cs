using System.Globalization;

namespace Game.Minigames;

/// <summary>The casino's hub: the way into its games and out again, the bet that they share, and the card games' banners.</summary>
public sealed class CasinoGUI : Component
{
    public const string LogTag = "MINIGAME";
    const float GrowInSeconds = 0.1f, BackLockSeconds = 0.5f, BannerSeconds = 2, FadePerSecond = 9, Opaque = 0.998f;
    const int FlyingCoins = 40;
    /// <summary>From the middle of the screen to just below it.</summary>
    static readonly Vector3 coinSource = new(0, 1024, 0);

    [Child("Salon")] readonly Widget salon = null!;
    [Child("Panel_Casino")] readonly Widget oCasino = null!;
    [Child("Panel_Casino/Games")] readonly Widget doors = null!;
    [Child("Panel_Slots")] readonly Widget oSlots = null!;
    [Child("Panel_Casino/Games/Button_Slot")] readonly Button BotonSlot = null!;
    [Child("BaseCollider")] readonly Widget BaseCollider = null!;
    [Child("Banners")] readonly Widget banners = null!;
    [Child("Panel_Bets")] public readonly Widget oPanelApuesta = null!;
    [Child("Panel_Bets/Button_Back")] readonly Button oVolver = null!;
    [Child("Panel_Bets/Sprite_FondoPanel/Button_Up")] readonly Button oBotonAumentarApuesta = null!;
    [Child("Panel_Bets/Sprite_FondoPanel/Button_Down")] readonly Button oBotonDisminuirApuesta = null!;
    [Child("Panel_Bets/Sprite_FondoPanel/Label_Apuesta")] readonly Label lApuesta = null!;

    CasinoGame[] games = [];
    /// <summary>The one that he is at.</summary>
    CasinoGame? game;
    Action? m_onCasinoClosed;
    /// <summary>The panel that is fading in.</summary>
    Widget? oPanel;
    SceneObject oBackground = null!;
    int PlaceBet;

    public bool bBlackjack => game is Blackjack;
    public bool bCartaAlta => game is CartaAltaMNG;
    /// <summary>No round has been played on this visit.</summary>
    public bool bNoJugarCasino { get; set; } = true;
    /// <summary>While the coin shop is open, the card games offer no round.</summary>
    public bool IsShopOpen { get; private set; }

    /// <summary>At either end of the ladder the key that leads on is off.</summary>
    int ShownBet
    {
        get => int.Parse(lApuesta.Text, CultureInfo.InvariantCulture);
        set
        {
            lApuesta.Text = $"{value}";
            oBotonDisminuirApuesta.Enabled = BetLadder.Next(value, -1, BetLadder.Unit) is not null;
            oBotonAumentarApuesta.Enabled = BetLadder.Next(value, 1, BetLadder.Unit) is not null;
        }
    }

    static SoundMNG Sounds => SoundMNG.Instance;

    protected override void Created()
    {
        oBackground = Menu_Production_LS.Instance.Find("UI Root/Background");
        games = [.. Object.Components.OfType<CasinoGame>()];
        foreach (var entered in games) entered.Door.Tapped += () => Enter(entered);
        BotonSlot.Tapped += OnSlotClick;
        oCasino.Find<Button>("Button_Back").Tapped += OnVolverClick;
        oPanelApuesta.Find<Button>("Container_UserCoins/Container_Coin").Tapped += OnAddCoinsClicked;
        oVolver.Tapped += OnVolverClick;
        Window.Cross.Add(Object, () => game is { IsStakeOut: true } && QuitQuestion.Ask("K_Quit_Round") is not null);
        oBotonAumentarApuesta.Tapped += AumentarApuesta;
        oBotonDisminuirApuesta.Tapped += DisminuirApuesta;
    }

    public void OnCasinoClick(Action onCasinoClosed)
    {
        m_onCasinoClosed = onCasinoClosed;
        GUIUpdatersMNG.Instance.OnCasino();
        Menu_Production_LS.Instance.HideMainNavPanel();
        (oCasino.Active, oPanelApuesta.Active) = (true, false);
        CallAfter(GrowInSeconds, ResetTweenAndReplay);
        MessagesMNG.Instance.CoinsEnterCasino = PlayerMNG.Instance.getCoins;
        ResetBets();
    }

    void ResetTweenAndReplay() => doors.Active = true;

    public void OnBlackjackClick() => Enter(Get<Blackjack>());
    public void OnCartaAltaClick() => Enter(Get<CartaAltaMNG>());
    public void OnCarreraCaballosClick() => Enter(Get<CarreraCaballosGUI>());

    void Enter(CasinoGame entered)
    {
        game = entered;
        ShownBet = BetLadder.Unit;
        oVolver.TakesTouches = doors.TakesTouches = false;
        BaseCollider.Active = true;
        oPanelApuesta.Find("RoomForKeys").Active = game.HasKeysBelowBet;
        Sounds.StopMusica();
        FadeIn(game.Panel);
        game.Open();
    }

    /// <summary>Shows the game in the casino's room.</summary>
    public void ShowTable()
    {
        Run(VolverStay());
        ShowRound(isRunning: false);
        (oCasino.Active, game!.Panel.Active, oPanelApuesta.Active) = (false, true, true);
    }

    /// <summary>Shows the game in a place of its own, with its own way out: the room makes way for it.</summary>
    public void CarreraCaballosTweenOn()
    {
        oCasino.Active = salon.Active = oBackground.Active = oVolver.Active = false;
        oBotonAumentarApuesta.Active = oBotonDisminuirApuesta.Active = true;
        game!.Panel.Active = oPanelApuesta.Active = true;
    }

    /// <summary>The door of a slot machine. No game stands behind it, so the layout hides it.</summary>
    public void OnSlotClick()
    {
        BotonSlot.TakesTouches = false;
        ShownBet = PlaceBet = BetLadder.Unit;
    }

    public void SlotTweenOn()
    {
        oCasino.Active = oBackground.Active = false;
        oSlots.Active = oPanelApuesta.Active = oVolver.Active = true;
    }

    IEnumerator<Wait> VolverStay()
    {
        yield return Wait.GameSeconds(BackLockSeconds);
        oVolver.TakesTouches = null;
    }

    void FadeIn(Widget panel) => (oPanel, panel.Alpha) = (panel, 0);

    protected override void Step()
    {
        if (oPanel is null) return;
        oPanel.Alpha = float.Lerp(oPanel.Alpha, 1, FadePerSecond * Clock.Frame);
        if (oPanel.Alpha > Opaque) (oPanel.Alpha, oPanel) = (1, null);
    }

    public void AumentarApuesta() => Climb(1);
    public void DisminuirApuesta() => Climb(-1);
    public int GetPlaceBet() => PlaceBet;
    public void ResetBets() => SetBets(BetLadder.Unit);

    void SetBets(int bet)
    {
        foreach (var each in games) each.placeBet = bet;
    }

    void Climb(int rungs)
    {
        if (BetLadder.Next(ShownBet, rungs, BetLadder.Unit) is { } bet) SetBets(ShownBet = PlaceBet = bet);
    }

    /// <summary>By single coins. The screen's keys climb with <see cref="AumentarApuesta"/> and <see cref="DisminuirApuesta"/>.</summary>
    public void AumentarApuestaOLD() => ClimbInSingleCoins(1, "MAXIMO Apuesta");
    public void DisminuirApuestaOLD() => ClimbInSingleCoins(-1, "Minimo Apuesta");

    /// <summary>The ladder without the shop's scale. No key is bound to it.</summary>
    void ClimbInSingleCoins(int rungs, string logAtEnd)
    {
        if (BetLadder.Next(ShownBet, rungs, unit: 1) is not { } bet) Debugger.Log(LogTag, logAtEnd);
        else SetBets(ShownBet = bet);
    }

    /// <summary>During a round at a table the player can neither leave nor change his bet.</summary>
    public void ShowRound(bool isRunning)
    {
        oBotonAumentarApuesta.Active = oBotonDisminuirApuesta.Active = !isRunning;
        oVolver.Active = !isRunning && !IsShopOpen;
        if (isRunning) HideBanners();
    }

    public void OnVolverClick()
    {
        if (oCasino.Active) LeaveCasino();
        else ReturnToHub();
    }

    void LeaveCasino()
    {
        Menu_Production_LS.Instance.ShowMainNavPanel();
        doors.Active = oCasino.Active = oPanelApuesta.Active = false;
        VerSalidaSinJugar();
        m_onCasinoClosed?.Invoke();
    }

    void ReturnToHub()
    {
        if (game is not null)
        {
            game.Close();
            game.Panel.Active = false;
            game = null;
        }
        HideBanners();
        BaseCollider.Active = oPanelApuesta.Active = oSlots.Active = false;
        oCasino.Active = salon.Active = oBackground.Active = true;
        doors.TakesTouches = null;
        FadeIn(oCasino);
        ResetBets();
    }

    /// <summary>A player who promised to gamble and leaves without playing is shown the penalty.</summary>
    public void VerSalidaSinJugar()
    {
        bNoJugarCasino = false;
        Promise.Casino.Penalty()?.Show();
    }

    public void ShowShopPopup() =>
        ZVPopUpMNG.Instance.ShowPopUpOkAndCancel("K_NotEnoughMoneyGet", "", "K_Ok", "K_Cancel", OnPopUpClicked, doCache: false);

    public void OnPopUpClicked(PopUpButtons button)
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        if (button == PopUpButtons.BT_OK) ShowShopPopUpCoins();
    }

    public void OnAddCoinsClicked() => ShowShopPopUpCoins();

    public void ShowShopPopUpCoins()
    {
        AbrirTienda();
        ShopPopUpGUI.OpenOnCoins(CerrarTienda, centerOnCoins: true);
    }

    public void AbrirTienda() => IsShopOpen = true;
    public void CerrarTienda() => IsShopOpen = false;

    public void Ganar()
    {
        Announce(nameof(Ganar), Sounds.SoundAcertar);
        FX.CoinsBlackJack(Object.Position + coinSource, FX.CornerCoinPositionBlackJack(), FlyingCoins);
    }

    public void Perder() => Announce(nameof(Perder), Sounds.SoundCancel);
    public void Empate() => Announce(nameof(Empate), Sounds.SoundCancel);
    public void Jackpot() => Announce(nameof(Jackpot), Sounds.SoundNextRound);
    public void BlackjackDealer() => Announce(nameof(BlackjackDealer), Sounds.SoundCancel);
    public void Pasado() => Announce(nameof(Pasado), Sounds.SoundCancel);

    /// <summary>The banner lies over the table's printed name, where it covers no card.</summary>
    void Announce(string banner, Action sound)
    {
        banners.Get<Anchor>().Target = game!.Panel.Find<Widget>("Label_Game");
        Run(ShowBanner(banners.Find<Widget>(banner), sound, game));
    }

    static IEnumerator<Wait> ShowBanner(Widget banner, Action sound, CasinoGame game)
    {
        yield return Wait.Until(() => !game.IsCardFlying);
        sound();
        banner.Active = true;
        yield return Wait.GameSeconds(BannerSeconds);
        banner.Leave();
    }

    void HideBanners()
    {
        StopRoutines(nameof(ShowBanner));
        foreach (var banner in banners.Parts) banner.Active = false;
    }
}
