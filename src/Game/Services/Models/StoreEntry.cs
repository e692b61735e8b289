namespace Game.Services;

/// <summary>An entry of a store, as the account service sends it. What the title's makers wrote beside it is JSON in a text.</summary>
public sealed record StoreEntry(string ItemId, string? CustomData)
{
    internal T Read<T>() where T : class, new() => ServiceJson.ReadText<T>(CustomData ?? "");
}
