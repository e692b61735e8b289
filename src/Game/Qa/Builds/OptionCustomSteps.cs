namespace Game.Qa.Builds;

/// <summary>Room for a project's own steps.</summary>
public sealed record OptionCustomSteps;
