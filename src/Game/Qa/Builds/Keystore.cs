namespace Game.Qa.Builds;

/// <summary>What a build is signed with. The passwords come from the environment, so that no settings file and no log has them.</summary>
public sealed class Keystore
{
    public const string PasswordVariable = "TOUCHLINE_KEYSTORE_PASSWORD", AliasPasswordVariable = "TOUCHLINE_KEYSTORE_ALIAS_PASSWORD";

    public string? Path { get; init; }
    public string? AliasName { get; init; }
    internal string? Password { get; init; } = Environment.GetEnvironmentVariable(PasswordVariable);
    internal string? AliasPassword { get; init; } = Environment.GetEnvironmentVariable(AliasPasswordVariable);
}
