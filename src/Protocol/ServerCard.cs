using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Protocol;

/// <summary>Where a game server is, and the keys that a game needs to talk to it. The server writes it; a friend gets a copy.</summary>
public sealed record ServerCard(string Address, string SignatureKey, string PublicKey)
{
    public const string FileName = "server.json";

    static readonly JsonSerializerOptions format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    /// <summary>Passwords may cross the network unenciphered.</summary>
    public bool AllowPlainHttp { get; init; }
    /// <summary>Where the confirmation of a new password goes. With the user's name it has to fit into one block of the key.</summary>
    public string RecoveryEmail { get; init; } = "";

    /// <summary>The fingerprint of the server's certificate, so that a self-signed one is trusted too. Empty without HTTPS.</summary>
    public string CertificateFingerprint { get; init; } = "";

    public static string FingerprintOf(X509Certificate certificate) => certificate.GetCertHashString(HashAlgorithmName.SHA256);

    /// <summary>A certificate is trusted when this system trusts it, or when it is the very one that this card names.</summary>
    public bool Trusts(X509Certificate? certificate, SslPolicyErrors errors) =>
        errors == SslPolicyErrors.None || (certificate is not null && FingerprintOf(certificate) == CertificateFingerprint);

    /// <summary>Beyond this machine it is HTTPS, unless plain HTTP was asked for.</summary>
    public bool IsSafe() =>
        Uri.TryCreate(Address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && (uri.IsLoopback || AllowPlainHttp)));

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, format);

    /// <summary>Null when the file is missing or is no card.</summary>
    public static ServerCard? Read(string? file)
    {
        try { return File.Exists(file) ? JsonSerializer.Deserialize<ServerCard>(File.ReadAllBytes(file), format) : null; }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException) { return null; }
    }
}
