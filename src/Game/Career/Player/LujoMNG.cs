namespace Game.Career.Player;

/// <summary>The luxury that the player owns.</summary>
public sealed class LujoMNG : Component, ISingle
{
    readonly Dictionary<string, ComprableItemLuxury> items = [];
    readonly HashSet<string> owned = [];

    public Dictionary<string, ComprableItemLuxury> getLuxuryItems() => items;
    public HashSet<string> GetOwnedLuxury() => owned;
    public void AddOwnedLuxury(string item, bool notify) => owned.Add(item);
}
