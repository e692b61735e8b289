namespace Game.Qa.Builds;

/// <summary>Where a build is put.</summary>
public sealed record OptionFolder(string Path);
