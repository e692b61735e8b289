using Game.App.Saves;

namespace Game.Economy;

/// <summary>An agent hired for some matches. In the shop of today agents are cards.</summary>
public sealed class ComprableItemPersonalAgent : ComprableItem
{
    public int BonusSalary { get; set; }
    public int BonusGoals { get; set; }
    public int BonusAssists { get; set; }
    public int BonusSponsors { get; set; }

    public ComprableItemPersonalAgent(string name, int price, int durMax, int durRest, int salary, int goals, int assists, int sponsors,
        bool needGems) : base(name, price, durMax, durRest, needGems) =>
        (ItemType, BonusSalary, BonusGoals, BonusAssists, BonusSponsors) = (AGENT, salary, goals, assists, sponsors);

    public override SaveNode GetSerialization() => With(base.GetSerialization(),
        ("BonusSalary", BonusSalary), ("BonusGoals", BonusGoals), ("BonusAssists", BonusAssists), ("BonusSponsors", BonusSponsors));
}
