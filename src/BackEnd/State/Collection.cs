namespace BackEnd;

/// <summary>The player's cards, those that he plays with, and those that still lie in an opened box.</summary>
sealed class Collection
{
    const int NoTrainer = 1;

    public Dictionary<string, OwnedCard> Cards { get; set; } = [];
    /// <summary>By card type.</summary>
    public Dictionary<string, string> Equipped { get; set; } = [];
    public Dictionary<string, int> InOpenBox { get; set; } = [];
    /// <summary>Of upgrades whose screen has not claimed it yet.</summary>
    public List<int> OwedExperience { get; set; } = [];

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

    public void PutInOpenBox(string id, int copies) => InOpenBox[id] = InOpenBox.GetValueOrDefault(id) + copies;

    /// <summary>A card leaves the open box when the game has shown it. A login in between may have taken it out already.</summary>
    public void Take(string id)
    {
        if (InOpenBox.Remove(id, out var copies)) Add(id, copies);
        else Owned(id);
    }

    /// <summary>The game ended before it had shown everything: nothing is lost.</summary>
    public void TakeAll()
    {
        foreach (var id in InOpenBox.Keys.ToList()) Take(id);
    }
}
