namespace Game.Online.Records;

/// <summary>One item of the game server's news.</summary>
public sealed record News(string? Title, string? Body);
