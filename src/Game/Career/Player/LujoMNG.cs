namespace Game.Career.Player;

/// <summary>The luxury that the player owns.</summary>
[StandIn]
public sealed class LujoMNG : Component, ISingle
{
    Dictionary<string, ComprableItemLuxury> items = [];
    readonly HashSet<ComprableItemLuxury> owned = [];

    public Dictionary<string, ComprableItemLuxury> getLuxuryItems() => items;
    public void setLujosDictionary(Dictionary<string, ComprableItemLuxury> catalogue) => items = catalogue;
    public HashSet<ComprableItemLuxury> GetOwnedLuxury() => owned;
    public void AddOwnedLuxury(ComprableItemLuxury item, bool notify) => owned.Add(item);
}
