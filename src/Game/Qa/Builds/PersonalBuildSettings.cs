namespace Game.Qa.Builds;

/// <summary>What belongs to whoever makes the build.</summary>
public sealed record PersonalBuildSettings(OptionVersion OptionVersion, OptionKeystore OptionKeystore, OptionFolder OptionFolder);
