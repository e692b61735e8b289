namespace Game.Qa.Builds;

/// <summary>What all builds share, for a release and for development.</summary>
public sealed record ProjectBuildSettings(
    OptionName ProjectName,
    OptionPlayfab OptionPlayfabRelease, OptionDebug OptionDebugRelease, OptionCustomSettings CustomBuildSettingsRelease,
    OptionPlayfab OptionPlayfabDevelop, OptionDebug OptionDebugDevelop, OptionCustomSettings CustomBuildSettingsDevelop);
