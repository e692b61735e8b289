namespace Game.Career.Player;

/// <summary>What the coach and the club think of a new player's first matches.</summary>
public enum StatusPlayer { Normal, InitialBonus }
