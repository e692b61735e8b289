namespace Game.Qa.Builds;

/// <summary>Room for a project's own settings.</summary>
public sealed record OptionCustomSettings;
