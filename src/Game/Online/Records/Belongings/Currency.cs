namespace Game.Online.Records;

/// <summary>The money that the game server keeps for a profile. It is not the player's own purse.</summary>
public sealed record Currency(int Coins, int Gems, int PurchasedCoins, int PurchasedGems);
