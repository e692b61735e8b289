namespace Game.Qa.Builds;

/// <summary>A build's version, and what counts up by itself.</summary>
public sealed record OptionVersion(
    Game.Services.Versions.Version Version, bool AutoIncreaseBundle = true, bool AutoIncreaseVersion = true);
