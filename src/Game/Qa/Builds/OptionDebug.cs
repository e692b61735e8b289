namespace Game.Qa.Builds;

/// <summary>What a build has for testers.</summary>
public sealed record OptionDebug(bool IncludesConsole, bool Debugging);
