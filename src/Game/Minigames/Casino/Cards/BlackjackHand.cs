namespace Game.Minigames;

/// <summary>The player's or the dealer's cards, on their row of places.</summary>
sealed class BlackjackHand(IReadOnlyList<Widget> places)
{
    const int Ace = 11, LowAce = 1;

    int count;
    /// <summary>Aces that count 11 and can still drop to 1.</summary>
    int aces;

    public int Total { get; private set; }
    public bool IsFull => count == places.Count;
    public Widget NextPlace => places[count];

    /// <summary>Adds a card. An ace of the opening deal always counts 11; later ones can drop to 1.</summary>
    public void Take(CardTemplate template, bool isOpening)
    {
        var card = template.LayOn(places[count++]);
        Total += card.cardNumber;
        if (card.cardNumber == Ace && !isOpening) aces++;
    }

    public void DropAces()
    {
        for (; Total > Blackjack.Best && aces > 0; aces--) Total -= Ace - LowAce;
    }

    public void Clear()
    {
        foreach (var place in places)
        {
            place.Clear();
            place.Active = false;
        }
        Total = count = aces = 0;
    }
}
