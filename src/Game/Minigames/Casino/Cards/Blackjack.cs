namespace Game.Minigames;

/// <summary>One hand against the dealer. Exactly 21 ends it at once, for either side.</summary>
public sealed class Blackjack() : CasinoGame("Button_BlackJack", "Panel_Blackjack")
{
    public const int Best = 21;
    const int DealerStandsFrom = 17;
    /// <summary>Seconds after each dealt card.</summary>
    const float waitTime = 0.5f;

    [Child("Panel_Blackjack/CartasInstancias")] readonly SceneObject CartasInstancias = null!;

    BlackjackHand player = null!, dealer = null!;
    SceneObject? blankCard;
    /// <summary>A card is on its way, or the dealer plays: the player must wait.</summary>
    bool bCambioCarta;

    public override float BestOdds => ZVValues.BLACKJACK_ODDS.Max();
    public override bool IsStakeOut => bJugando;
    public DrawPile cards { get; } = new(Decks.Instance.Of(Decks.Instance.Blackjack));
    /// <summary>The stake of the running hand.</summary>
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

    public override void Open()
    {
        DestroyAll();
        base.Open();
    }

    public override void Close() => Restart();

    public void Deal() => StartHand(isDeal: true);
    public void Rebet() => StartHand(isDeal: false);

    void StartHand(bool isDeal)
    {
        if (bJugando || (isDeal && !showDealButton) || !PayStake(isNoticed: !isDeal)) return;
        (bJugando, bCambioCarta, showDealButton, lastBet) = (true, true, false, placeBet);
        DestroyAll();
        Run(StartDealing());
    }

    IEnumerator<Wait> StartDealing()
    {
        yield return Wait.GameSeconds(waitTime);
        foreach (var hand in new[] { player, dealer, player })
        {
            DealCard(hand);
            yield return Wait.GameSeconds(waitTime);
        }
        Blank();
        CheckSum();
    }

    void DealCard(BlackjackHand hand)
    {
        SoundMNG.Instance.SoundCartas();
        hand.Take(cards.Draw());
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
    void PlayerBlackJack() => Settle((int)(ZVValues.BLACKJACK_ODDS[1] * lastBet), oCasinoGUI.Jackpot);
    void DealerBlackJack() => Settle(0, oCasinoGUI.BlackjackDealer);
    void Win() => Settle((int)(ZVValues.BLACKJACK_ODDS[0] * lastBet), oCasinoGUI.Ganar);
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
