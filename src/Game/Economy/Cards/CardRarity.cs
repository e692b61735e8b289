namespace Game.Economy;

/// <summary>How seldom a card is found.</summary>
public enum CardRarity { Common, Rare, Epic, Legendary }
