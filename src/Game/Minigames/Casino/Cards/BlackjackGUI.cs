namespace Game.Minigames;

/// <summary>The blackjack table's keys and totals.</summary>
public sealed class BlackjackGUI : Component
{
    const string Panel = "Panel_Blackjack/";

    [Child(".")] readonly Blackjack oBlackjack = null!;
    [Child(".")] readonly CasinoGUI oCasinoGUI = null!;
    [Child(Panel + "Button_Deal")] readonly Button oBotonDeal = null!;
    [Child(Panel + "Button_Rebet")] readonly Button oBotonRebet = null!;
    [Child(Panel + "Button_Hit")] readonly Button oBotonHit = null!;
    [Child(Panel + "Button_Stand")] readonly Button oBotonStand = null!;
    [Child(Panel + "CartasInstancias/MarcadorPlayer/Label")] readonly Label lMarcadorPlayer = null!;
    [Child(Panel + "CartasInstancias/MarcadorDealer/Label")] readonly Label lMarcadorDealer = null!;

    float lastHit = float.NegativeInfinity;

    protected override void Created()
    {
        oBotonDeal.Tapped += OnPlayClick;
        oBotonRebet.Tapped += OnRebetClick;
        oBotonHit.Tapped += OnHitClick;
        oBotonStand.Tapped += OnStandClick;
    }

    public void OnPlayClick() => Bet(oBlackjack.Deal);
    public void OnRebetClick() => Bet(oBlackjack.Rebet);
    public void OnStandClick() => oBlackjack.Stand();

    /// <summary>A double click asks for one card.</summary>
    public void OnHitClick()
    {
        if (Clock.Real - lastHit < LastPress.UnseenSeconds) return;
        lastHit = Clock.Real;
        oBlackjack.Hit();
    }

    /// <summary>Starts a hand. Even a try without enough coins counts as keeping his promise to visit the casino.</summary>
    void Bet(Action startHand)
    {
        startHand();
        MessagesMNG.Instance.UnsetForcedCasino();
        ShowTable();
    }

    protected override void Frame()
    {
        if (oCasinoGUI.bBlackjack && !oBlackjack.IsCardFlying) ShowTable();
    }

    void ShowTable()
    {
        ShowTotal(lMarcadorPlayer, oBlackjack.playersHand);
        ShowTotal(lMarcadorDealer, oBlackjack.dealersHand);
        var canBet = !oBlackjack.bJugando && !oCasinoGUI.IsShopOpen;
        (oBotonDeal.Active, oBotonRebet.Active) = (canBet && oBlackjack.showDealButton, canBet && !oBlackjack.showDealButton);
        oBotonHit.Active = oBotonStand.Active = oBlackjack.bJugando;
        oBotonHit.Enabled = oBotonStand.Enabled = oBlackjack.IsPlayersTurn;
        oCasinoGUI.ShowRound(oBlackjack.bJugando);
    }

    static void ShowTotal(Label label, int total)
    {
        label.Parent!.Active = total > 0;
        if (label.Number != total) label.Number = total;
    }
}
