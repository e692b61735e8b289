namespace Game.Online.Records;

/// <summary>A quantity of something that the game server gives.</summary>
public record Reward(string Id, string Name, int Quantity);
