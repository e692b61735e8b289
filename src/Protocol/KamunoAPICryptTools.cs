using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>The signature of a request, and the envelope of the two payloads that carry a new password.</summary>
public static class KamunoAPICryptTools
{
    const string BeginMarker = "-----BEGIN PUBLIC KEY-----", EndMarker = "-----END PUBLIC KEY-----";

    public static string GetRequestSignature(string signaturekey, string? cookie, string uniquekey) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(signaturekey + cookie + uniquekey)));

    /// <exception cref="CryptographicException">The key is none, or the text is too long for it.</exception>
    public static string GetBase64RSAEncrypt(string data, string key) => Convert.ToBase64String(Encrypt(data, key));

    public static string GetRSAEncrypt(string data, string key) => Encoding.ASCII.GetString(Encrypt(data, key));

    static byte[] Encrypt(string data, string key)
    {
        var bytes = new byte[key.Length];
        var isBase64 = Convert.TryFromBase64String(GetPublicKey(key), bytes, out var length);
        using var rsa = (isBase64 ? DecodeX509PublicKey(bytes[..length]) : null) ?? throw new CryptographicException("not a public key");
        return rsa.Encrypt(Encoding.ASCII.GetBytes(data), RSAEncryptionPadding.Pkcs1);
    }

    /// <summary>The Base64 text between the markers.</summary>
    public static string GetPublicKey(string key) => key.Replace(BeginMarker, "").Replace(EndMarker, "").Replace("\n", "");

    /// <summary>Null for anything but an RSA key.</summary>
    public static RSA? DecodeX509PublicKey(byte[] x509key)
    {
        var rsa = RSA.Create();
        try
        {
            rsa.ImportSubjectPublicKeyInfo(x509key, out _);
            return rsa;
        }
        catch (CryptographicException)
        {
            rsa.Dispose();
            return null;
        }
    }

    /// <summary>Compares in constant time, so that the duration gives nothing away.</summary>
    public static bool CompareByteArrays(byte[] a, byte[] b) => CryptographicOperations.FixedTimeEquals(a, b);
}
