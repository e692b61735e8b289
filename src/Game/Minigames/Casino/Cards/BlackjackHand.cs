namespace Game.Minigames;

/// <summary>The player's or the dealer's cards, on their row of places.</summary>
sealed class BlackjackHand(IReadOnlyList<Widget> places)
{
    const int Ace = 11, LowAce = 1;

    int count;
    /// <summary>Aces that count 11. They drop to 1, one by one, when the hand would pass 21.</summary>
    int highAces;

    public int Total { get; private set; }
    public bool IsFull => count == places.Count;
    public Widget NextPlace => places[count];

    public void Take(CardTemplate template)
    {
        var card = template.LayOn(places[count++]);
        Total += card.cardNumber;
        if (card.cardNumber == Ace) highAces++;
        for (; Total > Blackjack.Best && highAces > 0; highAces--) Total -= Ace - LowAce;
    }

    public void Clear()
    {
        foreach (var place in places)
        {
            place.Clear();
            place.Active = false;
        }
        Total = count = highAces = 0;
    }
}
