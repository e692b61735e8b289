namespace Game.Economy;

/// <summary>How a card's skill grows with each level: by an amount, or by a part of itself.</summary>
public enum CardUpgradeTypes { Additive, Multiplicative }
