namespace BackEnd;

/// <summary>What a new career begins with, and what its first box holds.</summary>
sealed class NewAccount
{
    static readonly Lazy<NewAccount> content = new(() => TitleFile.Read<NewAccount>("account/start.json"));

    public static NewAccount Content => content.Value;

    public int Coins { get; set; }
    public int Gems { get; set; }
    /// <summary>The first card of each type is equipped.</summary>
    public List<string> Cards { get; set; } = [];
    public int TutorialBoxCoins { get; set; }
    /// <summary>Copies by card.</summary>
    public Dictionary<string, int> TutorialBoxCards { get; set; } = [];
}
