namespace Game.Minigames;

/// <summary>The cards that have not been drawn yet. When none is left the whole deck returns, even what still lies on the table.</summary>
public sealed class DrawPile(IReadOnlyList<CardTemplate> deck)
{
    public List<CardTemplate> Cards { get; } = [];

    public void ResetDeck()
    {
        Cards.Clear();
        Cards.AddRange(deck);
    }

    public CardTemplate Draw()
    {
        if (Cards.Count == 0) ResetDeck();
        var card = Dice.Pick(Cards);
        Cards.Remove(card);
        return card;
    }
}
