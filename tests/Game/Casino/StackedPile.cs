namespace Tests.Casino;

/// <summary>Decides which cards come: the pile holds only the next one, and gets another after each frame.</summary>
sealed class StackedPile : IDisposable
{
    readonly DrawPile pile;
    readonly Queue<CardTemplate> coming;

    /// <param name="values">Those of blackjack, unless others are given.</param>
    public StackedPile(DrawPile pile, string ranks, Dictionary<string, int>? values = null)
    {
        var decks = Decks.Instance;
        this.pile = pile;
        values ??= decks.Blackjack;
        coming = new(ranks.Split(' ').Select((rank, i) => new CardTemplate(rank, decks.Suits[i * 3 % 4], values[rank])));
        pile.Cards.Clear();
        Refill();
        TestGame.FrameEnded += Refill;
    }

    public bool IsUsedUp => coming.Count + pile.Cards.Count == 0;

    void Refill()
    {
        if (pile.Cards.Count == 0 && coming.TryDequeue(out var card)) pile.Cards.Add(card);
    }

    public void Dispose() => TestGame.FrameEnded -= Refill;
}
