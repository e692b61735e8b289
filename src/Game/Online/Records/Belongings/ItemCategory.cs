namespace Game.Online.Records;

/// <summary>A group of items in the game server's catalogue.</summary>
public sealed record ItemCategory(string? Id, string? Name);
