namespace Game.Economy;

/// <summary>Puts the less worn first. No two items are equal, so a sorted set keeps them all.</summary>
public sealed class ItemAgeComparer : IComparer<ComprableItem>
{
    public int Compare(ComprableItem? a, ComprableItem? b) => a?.Wear < b?.Wear ? -1 : 1;
}
