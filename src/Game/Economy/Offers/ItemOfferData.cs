namespace Game.Economy;

/// <summary>What an entry of an offer is.</summary>
public enum ItemType { None, Currency, Item }

/// <summary>One thing that an offer holds: an amount of a currency by its code, or one item.</summary>
public sealed record ItemOfferData(string ID, ItemType Type, float Amount, string NameLocalizationKey = "");
