namespace Game.Economy;

/// <summary>What a card is, and so in which place of the deck it can be equipped.</summary>
// These names are the save format: careers of old versions are read by them.
public enum CardTypes { Boots, Trainer, Agent, AttackTactic, DefenseTactic }
