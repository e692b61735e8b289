namespace Game.Online.Records;

/// <summary>A member of a league.</summary>
public sealed record User(string? Id, string? Name, string? Platform);
