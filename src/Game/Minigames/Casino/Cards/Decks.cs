namespace Game.Minigames;

/// <summary>The casino's decks: every rank in every suit, with what it counts in each game.</summary>
public sealed record Decks(string[] Suits, Dictionary<string, int> Blackjack, Dictionary<string, int> HighCard)
{
    public static Decks Instance => Tuning.Load<Decks>(nameof(Decks));

    public List<CardTemplate> Of(Dictionary<string, int> values) =>
        [.. from suit in Suits from rank in values select new CardTemplate(rank.Key, suit, rank.Value)];
}
