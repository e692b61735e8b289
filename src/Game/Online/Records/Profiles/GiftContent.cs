namespace Game.Online.Records;

/// <summary>What a gift code gave, as the server wrote it.</summary>
public sealed record GiftContent(string? Contents);
