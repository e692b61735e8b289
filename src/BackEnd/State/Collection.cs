namespace BackEnd;

/// <summary>The player's cards, those that he plays with, and those that still lie in an opened box.</summary>
sealed class Collection
{
    const int NoTrainer = 1;

    public Dictionary<string, OwnedCard> Cards { get; set; } = [];
    /// <summary>By card type.</summary>
    public Dictionary<string, string> Equipped { get; set; } = [];
    public Dictionary<string, int> InOpenBox { get; set; } = [];

    public sealed class OwnedCard
    {
        public int Level { get; set; } = 1;
        /// <summary>Toward the next level.</summary>
        public int Copies { get; set; }
        public bool Seen { get; set; }
    }

    public OwnedCard Owned(string id) => Cards.GetValueOrDefault(id) ?? throw Refusal.NotFound($"card '{id}' in the collection");
    public int HighestTrainer =>
        Cards.Where(card => CardDatabase.Card(card.Key).Type == "Trainer").Select(card => card.Value.Level).DefaultIfEmpty(NoTrainer).Max();

    public OwnedCard Add(string id, int copies)
    {
        if (!Cards.TryGetValue(id, out var card)) Cards[id] = card = new();
        card.Copies += copies;
        return card;
    }

    /// <summary>A card leaves the open box when the game has shown it.</summary>
    public void Take(string id)
    {
        if (!InOpenBox.Remove(id, out var copies)) throw Refusal.NotFound($"card '{id}' in an opened box");
        Add(id, copies);
    }

    /// <summary>The game ended before it had shown everything: nothing is lost. Cards of an earlier session are no news either.</summary>
    public void TakeAll()
    {
        foreach (var card in Cards.Values) card.Seen = true;
        foreach (var id in InOpenBox.Keys.ToList()) Take(id);
    }
}
