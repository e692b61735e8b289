namespace Game.Economy;

/// <summary>A card's level and the copies collected toward the next one.</summary>
public record struct CardProgress(int CurrentLevel, int CurrentCards);
