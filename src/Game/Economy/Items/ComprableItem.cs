using Game.App.Saves;

namespace Game.Economy;

/// <summary>Something that wears out.</summary>
public class ComprableItem : Comprable
{
    /// <summary>Uses when new, and uses left.</summary>
    public int DurMax { get; set; }
    public int DurRest { get; set; }
    public int Wear => DurMax - DurRest;

    public ComprableItem() { }

    public ComprableItem(string name, int price, int durMax, int durRest, bool needGems) : base(name, price, needGems) =>
        (DurMax, DurRest) = (durMax, durRest);

    /// <summary>The name of the more worn of the two.</summary>
    public string ItemAgeComparer(ComprableItem other) => Wear < other.Wear ? other.Name : Name;

    public override SaveNode GetSerialization() => With(base.GetSerialization(), ("DurMax", DurMax), ("DurRest", DurRest));
}
