namespace Game.Qa.Builds;

/// <summary>The title at the account service.</summary>
public sealed record OptionPlayfab(string ID);
