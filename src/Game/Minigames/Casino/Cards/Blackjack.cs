namespace Game.Minigames;

/// <summary>One hand against the dealer. Exactly 21 ends it at once, for either side.</summary>
public sealed class Blackjack : Component
{
    public const int Best = 21;
    const int DealerStandsFrom = 17, WinTimesBet = 2;
    const float BestTimesBet = 2.5f;
    /// <summary>Seconds after each dealt card.</summary>
    const float waitTime = 0.5f;

    [Child(".")] readonly CasinoGUI oCasinoGUI = null!;
    [Child("Panel_Blackjack/CartasInstancias")] readonly SceneObject CartasInstancias = null!;

    BlackjackHand player = null!, dealer = null!;
    SceneObject? blankCard;
    /// <summary>A card is on its way, or the dealer plays: the player must wait.</summary>
    bool bCambioCarta;

    public DrawPile cards { get; } = new(Decks.Instance.Of(Decks.Instance.Blackjack));
    /// <summary>The bet of the next hand, and the stake of the running one.</summary>
    public int placeBet { get; set; }
    public int lastBet { get; private set; }
    public int playersHand => player.Total;
    public int dealersHand => dealer.Total;
    public bool bJugando { get; private set; }
    /// <summary>No hand has been played on this visit.</summary>
    public bool showDealButton { get; private set; } = true;
    public bool IsPlayersTurn => bJugando && !bCambioCarta;

    bool keepGoing => dealersHand < DealerStandsFrom;

    protected override void Created()
    {
        player = HandOn("pPos1", "pPos2", "posHit1", "posHit2", "posHit3", "posHit4", "posHit5");
        dealer = HandOn("dpos1", "dpos2", "dpos3", "dpos4", "dpos5", "dpos6", "dpos7");
    }

    BlackjackHand HandOn(params string[] places) => new([.. places.Select(CartasInstancias.Find<Widget>)]);

    public void Deal() => StartHand(isDeal: true);
    public void Rebet() => StartHand(isDeal: false);

    void StartHand(bool isDeal)
    {
        if (bJugando) return;
        if (!Cashier.Covers(placeBet))
        {
            Debugger.Log(CasinoGUI.LogTag, "No tienes dinero");
            oCasinoGUI.ShowShopPopup();
            return;
        }
        if (isDeal && !showDealButton) return;
        (bJugando, bCambioCarta, showDealButton, lastBet) = (true, true, false, placeBet);
        Cashier.Take(placeBet, isNoticed: !isDeal);
        DestroyAll();
        Run(StartDealing());
    }

    IEnumerator<Wait> StartDealing()
    {
        yield return Wait.GameSeconds(waitTime);
        foreach (var hand in new[] { player, dealer, player })
        {
            DealCard(hand, isOpening: true);
            yield return Wait.GameSeconds(waitTime);
        }
        Blank();
        CheckSum();
    }

    void DealCard(BlackjackHand hand, bool isOpening = false)
    {
        SoundMNG.Instance.SoundCartas();
        hand.Take(cards.Draw(), isOpening);
    }

    void Blank()
    {
        SoundMNG.Instance.SoundCartas();
        dealer.NextPlace.Active = true;
        blankCard = dealer.NextPlace.Add("CardFaceDown");
    }

    /// <summary>Asking for a card that has no place on the table is a bust.</summary>
    public void Hit()
    {
        if (!IsPlayersTurn) return;
        if (player.IsFull) Bust();
        else
        {
            DealCard(player);
            CheckSum();
        }
    }

    public void Stand()
    {
        if (!IsPlayersTurn) return;
        bCambioCarta = true;
        Run(FinishDealersHand());
    }

    void CheckSum()
    {
        player.DropAces();
        Debugger.Log(CasinoGUI.LogTag, $"Puntos Player: {playersHand}");
        bCambioCarta = false;
        if (playersHand > Best) Bust();
        else if (playersHand == Best) PlayerBlackJack();
    }

    IEnumerator<Wait> FinishDealersHand()
    {
        blankCard?.Destroy();
        while (keepGoing && !dealer.IsFull)
        {
            DealCard(dealer);
            CheckDealerSum();
            yield return Wait.GameSeconds(waitTime);
        }
        GetTotals();
    }

    void CheckDealerSum()
    {
        dealer.DropAces();
        if (dealersHand > Best) Win();
        else if (dealersHand == Best) DealerBlackJack();
    }

    void GetTotals()
    {
        if (dealersHand == playersHand) Tie();
        else if (dealersHand > playersHand) Lose();
        else Win();
    }

    void Bust() => Settle(0, oCasinoGUI.Pasado);
    void PlayerBlackJack() => Settle((int)(BestTimesBet * lastBet), oCasinoGUI.Jackpot);
    void DealerBlackJack() => Settle(0, oCasinoGUI.BlackjackDealer);
    void Win() => Settle(WinTimesBet * lastBet, oCasinoGUI.Ganar);
    void Lose() => Settle(0, oCasinoGUI.Perder);
    void Tie() => Settle(lastBet, oCasinoGUI.Empate);

    void Settle(int coins, Action showBanner)
    {
        Restart();
        if (coins > 0) Cashier.Pay(coins);
        showBanner();
    }

    /// <summary>Ends the hand where it stands. The dealer stops too, or he would go on to judge the next one.</summary>
    public void Restart()
    {
        StopRoutines();
        bJugando = bCambioCarta = false;
    }

    public void DestroyAll()
    {
        player.Clear();
        dealer.Clear();
    }
}
