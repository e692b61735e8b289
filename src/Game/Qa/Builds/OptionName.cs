namespace Game.Qa.Builds;

/// <summary>What the product is called.</summary>
public sealed record OptionName(string Name);
