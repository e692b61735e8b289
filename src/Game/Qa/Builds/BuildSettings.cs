namespace Game.Qa.Builds;

/// <summary>What one build is made with.</summary>
public sealed record BuildSettings(string PlayfabID, bool IncludesConsole, bool Debugging, OptionCustomSettings CustomOptions);
