namespace Game.Economy;

/// <summary>What a card is, and so in which of the five places it can be equipped.</summary>
public enum CardTypes { Boots, Trainer, Agent, AttackTactic, DefenseTactic }
