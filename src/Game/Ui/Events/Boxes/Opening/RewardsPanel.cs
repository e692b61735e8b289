using System.Globalization;
using static Game.Economy.ChallengeInfoState;
using static Game.Services.AnalyticsMNG;

namespace Game.Ui.Events;

/// <summary>
/// Plays the opening of a box, tap by tap: coins, gems, each card, then all of them together. The account has paid already, so the
/// balances are read and never added to: nothing can count twice.
/// </summary>
public sealed class RewardsPanel : Component
{
    const float QuietMusic = 0.1f, UsualMusic = 0.3f;
    const float ArrivalSeconds = 0.5f, BeforeItemSeconds = 0.4f, ItemSeconds = 1, CardSoundSeconds = 0.5f;
    const float BoxLeavesSeconds = 0.4f, RowSeconds = 0.2f, AfterSkipSeconds = 0.5f;

    /// <summary>Told once, by the next panel that finishes.</summary>
    public static Signal OnBoxPanelFinishedCallback = new();

    [Child("Veil")] readonly Widget veil = null!;
    [Child("Ground")] readonly Widget ground = null!;
    [Child("Container_Box/Anim_BoxOpening_Goals")] readonly OpeningBox m_containerAnimation = null!;
    [Child("Table_Cards")] readonly RewardSummary m_containerSummary = null!;
    [Child("Label_Continue")] readonly Label tapHint = null!;

    readonly BoxCardIntake intake = new();
    Action? m_onBoxFinished;
    bool m_WaitTapped;

    /// <summary>False while the panel still waits for the account's answer.</summary>
    public bool IsPlaying => m_onBoxFinished is not null;

    RewardItems Items => Get<RewardItems>();
    static SoundMNG Sounds => SoundMNG.Instance;

    [OnRestart]
    static void Reset() => OnBoxPanelFinishedCallback.Clear();

    public static void StartOpenFreeBox() => BoxManager.Instance.RewardBox(BoxTypes.Small, "Free");
    public static void StartOpenGoalsBox() => BoxManager.Instance.RewardBox(BoxTypes.Goals, "Goals");
    public bool CardShouldBeEquipped(CardBase card) => BoxCardIntake.CardShouldBeEquipped(card);
    public void CoinsAndGemsFX(bool isRedBox, int coinsAmount, int gemsAmount) =>
        RewardsGUI.Instance.CoinsAndGemsFX(isRedBox, coinsAmount, gemsAmount);

    public void StartOpenCardBox(BoxBase box, Action onFinish)
    {
        InitBox(box.SpriteName!, onFinish);
        CardsManager.CurrentBoxTimestamp = Clock.Service.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
        Run(OpenCardBox(box.DisplayName, box.RewardedCoins, box.RewardedGems, box.RewardedCards));
        InventoryGUI.InstanceOrNone?.UnSubscribe();
    }

    /// <param name="items">Each a kind and a value, as in "Coins,500". What is not understood is left out.</param>
    public void StartGiftCodeBox(string[] items, Action onFinished)
    {
        InitBox($"Spr_Box_{BoxTypes.Goals}", onFinished);
        Run(OpenGifts(items));
    }

    void InitBox(string sprite, Action onFinish)
    {
        m_onBoxFinished = onFinish;
        Menu_Production_LS.Instance.DeactivateMainNavPanel();
        Sounds.playerMenu.Volume = QuietMusic;
        (veil.Active, ground.Active) = (false, true);
        m_containerAnimation.Arrive(sprite);
        Sounds.SoundAparecerCaja();
    }

    IEnumerator<Wait> OpenCardBox(string boxName, int coins, int gems, Dictionary<CardBase, int> cards)
    {
        var m_cardsBeforeReward = cards.Select(entry => (Card: AsItIs(entry.Key), Copies: entry.Value)).ToList();
        var left = cards.Count;
        m_containerAnimation.Count(left);
        yield return Wait.GameSeconds(ArrivalSeconds);
        yield return Run(RegaloMonedas(coins));
        AnalyticsMNG.Instance.EarnVirtualCurrency(VirtualCurrency.Coins, coins, ItemNames.OpenBox);
        if (gems > 0)
        {
            yield return Run(RegaloGemas(gems));
            AnalyticsMNG.Instance.EarnVirtualCurrency(VirtualCurrency.Gems, gems, ItemNames.OpenBox);
        }
        foreach (var (card, copies) in m_cardsBeforeReward)
        {
            Sounds.SoundAbrirCaja();
            m_containerAnimation.Count(--left);
            yield return Run(RegaloCarta(card, copies, lastOne: left == 0));
        }
        Items.DesactivarObjetos();
        yield return Run(CardBoxSummary(boxName, coins, gems, cards));
        yield return Run(WaitForRelease());
        Sounds.SoundBoton();
        FinishBox();
    }

    /// <summary>A copy that stays as it is when the catalogue's card is read again.</summary>
    static CardBase AsItIs(CardBase card)
    {
        var copy = (CardBase)card.Clone();
        copy.SetProgress(card.CurrentLevel, card.CurrentCards);
        (copy.DisplayName, copy.SpriteName) = (card.DisplayName, card.SpriteName);
        return copy;
    }

    public IEnumerator<Wait> RegaloMonedas(int numero) => Money(Items.Coins, numero);
    public IEnumerator<Wait> RegaloGemas(int numero) => Money(Items.Gems, numero);

    IEnumerator<Wait> Money(Widget item, int amount) =>
        Reveal(() => Items.ShowMoney(item, amount), ItemSeconds, PlayerMNG.Instance.FetchCurrencyStatus);

    public IEnumerator<Wait> RegaloLujo(string item) => Reveal(() => Items.ShowLuxury(ShopMNG.Instance.GetLuxury()[item]), 0);
    /// <param name="duration">In minutes.</param>
    public IEnumerator<Wait> RegaloEnergy24(int duration) =>
        Reveal(() => Items.ShowEnergy(duration), ItemSeconds, PlayerMNG.Instance.FetchEnergyStatus);

    IEnumerator<Wait> Reveal(Action show, float seconds, Action? landed = null)
    {
        Items.DesactivarObjetos();
        yield return Wait.GameSeconds(BeforeItemSeconds);
        m_containerAnimation.Open();
        show();
        yield return Wait.GameSeconds(seconds);
        landed?.Invoke();
        Sounds.SoundSalirItemCaja();
        yield return Run(WaitForRelease());
    }

    public IEnumerator<Wait> RegaloCarta(CardBase card, int amount, bool lastOne)
    {
        m_containerAnimation.Open();
        Items.ShowCard(card, amount);
        // A card has its own background. Leaving this one on would paint both in every frame.
        ground.Active = false;
        intake.Take(card, amount, lastOne);
        yield return Wait.GameSeconds(CardSoundSeconds);
        Sounds.SoundSalirItemCaja();
        yield return Wait.GameSeconds(ItemSeconds);
        yield return Run(WaitForRelease());
        ground.Active = true;
    }

    IEnumerator<Wait> CardBoxSummary(string boxName, int coins, int gems, Dictionary<CardBase, int> cards)
    {
        m_containerAnimation.Leave();
        yield return Wait.GameSeconds(BoxLeavesSeconds);
        var row = 0;
        m_containerSummary.Begin(boxName, cards.Count + (gems > 0 ? 2 : 1));
        m_containerSummary.ShowCoins(row++, coins);
        yield return Wait.GameSeconds(RowSeconds);
        if (gems > 0)
        {
            m_containerSummary.ShowGems(row++, gems);
            yield return Wait.GameSeconds(RowSeconds);
        }
        foreach (var (card, copies) in cards)
        {
            m_containerSummary.ShowCard(row++, card, copies);
            if (!m_WaitTapped) yield return Run(WaitOrTap(RowSeconds));
        }
        InventoryGUI.InstanceOrNone?.Subscribe();
        // The finger that skipped the rows must not close the panel too.
        if (m_WaitTapped) yield return Wait.GameSeconds(AfterSkipSeconds);
    }

    IEnumerator<Wait> OpenGifts(string[] items)
    {
        var isChallenge = IsChallengeState(ChallengeState.MatchChallengeMenu);
        if (isChallenge) ChallengeFlagsLockerButtons.LockInterfaceButtons(ChallengeFlagsLockerButtons.TYPE_LOCK.GIVING_REWARDS);
        yield return Wait.GameSeconds(ArrivalSeconds);
        foreach (var item in items)
        {
            if (GiftOf(item) is not { } gift) continue;
            Sounds.SoundAbrirCaja();
            yield return Run(gift);
        }
        if (isChallenge || IsChallengeState(ChallengeState.RefleshChallengeMenu))
            ChallengeFlagsLockerButtons.UnlockInterfaceButtons(ChallengeFlagsLockerButtons.TYPE_LOCK.GIVING_REWARDS);
        Sounds.SoundBoton();
        FinishBox();
    }

    IEnumerator<Wait>? GiftOf(string gift)
    {
        if (gift.Split(',') is not [var kind, var value]) return null;
        var isNumber = int.TryParse(value, CultureInfo.InvariantCulture, out var amount);
        return kind switch
        {
            "Coins" when isNumber => RegaloMonedas(amount),
            "Gems" when isNumber => RegaloGemas(amount),
            "Energy24" when isNumber => RegaloEnergy24(amount),
            "Luxury" when ShopMNG.Instance.GetLuxury().ContainsKey(value) => RegaloLujo(value),
            "Appearance" when ChallengeRewards.GetComprableApperanceRewardAppearance(value) is { } look =>
                Reveal(() => Items.ShowLook(look), 0),
            "Item" when CardsManager.Instance.GetCardByID(value) is { } card => RegaloCarta(AsItIs(card), 1, lastOne: false),
            _ => null,
        };
    }

    /// <summary>Taps that are meant for a popup above the panel do not count.</summary>
    static bool IsListening => !ZVPopUpMNG.Instance.NoConnectionPopUp;

    IEnumerator<Wait> WaitForRelease()
    {
        tapHint.Active = true;
        do
        {
            yield return Wait.NextFrame;
            if (UtilsGUI.IsWavedAway && IsListening) m_containerAnimation.CardTapped();
        }
        while (!(Touches.Ended || EscapeKey.IsLeft) || !IsListening);
        m_containerAnimation.CardReleased();
        tapHint.Active = false;
    }

    IEnumerator<Wait> WaitOrTap(float seconds)
    {
        for (; seconds > 0 && !m_WaitTapped; seconds -= Clock.RealFrame)
        {
            yield return Wait.NextFrame;
            m_WaitTapped = UtilsGUI.IsWavedAway;
        }
    }

    public void FinishBox()
    {
        StopRoutines();
        Object.Active = false;
        Sounds.StopTiendaPlayer();
        Sounds.playerMenu.Volume = UsualMusic;
        Menu_Production_LS.Instance.ShowMainNavPanel();
        // A new signal first, so that handlers which are added during this call wait for the next panel.
        var finished = OnBoxPanelFinishedCallback;
        OnBoxPanelFinishedCallback = new();
        finished.Raise();
        intake.Finish();
        m_onBoxFinished?.Invoke();
    }
}
