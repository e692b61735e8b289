namespace BackEnd;

/// <summary>What the shop sells today, and how often each thing has been bought. Both begin again with the next day.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class ShopPeriod
{
    public DateTime Ends { get; set; }
    /// <summary>Cards by rarity.</summary>
    public Dictionary<string, string> Cards { get; set; } = [];
    public Dictionary<string, int> Purchases { get; set; } = [];
    /// <summary>Boxes that were paid and wait to be opened.</summary>
    public List<string> PaidBoxes { get; set; } = [];
    /// <summary>Those that are sold once in a career.</summary>
    public HashSet<string> BoughtOffers { get; set; } = [];
    /// <summary>Skill points of drinks that are not spent yet.</summary>
    public int SkillPoints { get; set; }

    public int PurchasesOf(string item) => Purchases.GetValueOrDefault(item);
}
