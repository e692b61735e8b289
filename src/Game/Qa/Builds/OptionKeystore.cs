namespace Game.Qa.Builds;

/// <summary>The signing data of a build, and what can be wrong with them.</summary>
public sealed record OptionKeystore(Keystore Keystore)
{
    public enum Error
    {
        Unknonw = -1, None, NoKeystore, KeystoreNotFound, NoAlias,
        NoKeystorePassword = 5, AliasNotFound, NoAliasPassword, InvalidKeystorePassword, InvalidAliasPassword,
    }

    public static IReadOnlyDictionary<Error, string?> ErrorMessages { get; } = new Dictionary<Error, string?>
    {
        [Error.Unknonw] = "Unknown error",
        [Error.None] = null,
        [Error.NoKeystore] = "Keystore not defined",
        [Error.KeystoreNotFound] = "Keystore bot found",
        [Error.NoAlias] = "Alias not defined",
        [Error.NoKeystorePassword] = "Keystore password missing",
        [Error.AliasNotFound] = "Alias not found",
        [Error.NoAliasPassword] = "Alias password missing",
        [Error.InvalidKeystorePassword] = "Invalid keystore password",
        [Error.InvalidAliasPassword] = "Invalid alias password",
    };

    /// <summary>Returns the first thing that is missing. It does not open the key store.</summary>
    public Error Validate() => Keystore switch
    {
        { Path: null or "" } => Error.NoKeystore,
        { Password: null or "" } => Error.NoKeystorePassword,
        { AliasName: null or "" } => Error.NoAlias,
        { AliasPassword: null or "" } => Error.NoAliasPassword,
        _ => Error.None,
    };
}
