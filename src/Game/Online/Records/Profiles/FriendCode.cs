namespace Game.Online.Records;

/// <summary>What another player types to add this one as a friend.</summary>
public sealed record FriendCode(string? Code);
