namespace Game.Online.Records;

/// <summary>The server's clock as it was read, in no time zone.</summary>
public sealed record ServerTime(DateTime Time);
