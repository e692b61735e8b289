namespace Game.Services;

/// <summary>The cards that the shop sells today.</summary>
public sealed class ZVDailyCardsResult : ZVCloudScriptResult
{
    public DailyCardsNode? DailyCards { get; set; }

    public sealed class DailyCardsNode
    {
        public Card? CommonCard { get; set; }
        public Card? RareCard { get; set; }
        public Card? EpicCard { get; set; }
        public int SecondsToNext { get; set; }
    }

    public sealed class Card
    {
        public string ItemId { get; set; } = "";
    }
}
