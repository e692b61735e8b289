using System.Security.Cryptography;
using System.Text;

namespace GameServer;

/// <summary>The server's two keys. They are made at its first start.</summary>
sealed class Keys(string signatureKey, string privateKey)
{
    /// <summary>Both are fixed by the protocol.</summary>
    const int RsaBits = 1024, SignatureKeyLength = 32;

    public string SignatureKey => signatureKey;

    /// <summary>On one line.</summary>
    public string PublicKey
    {
        get
        {
            using var rsa = Load();
            return rsa.ExportSubjectPublicKeyInfoPem().Replace("\n", "");
        }
    }

    public static Keys In(string folder) => new(
        Kept(Path.Combine(folder, "signature.key"), () => RandomNumberGenerator.GetHexString(SignatureKeyLength, lowercase: true)),
        Kept(Path.Combine(folder, "private.pem"), () => RSA.Create(RsaBits).ExportPkcs8PrivateKeyPem()));

    static string Kept(string file, Func<string> make)
    {
        if (!File.Exists(file)) Storage.WriteSafely(file, Encoding.ASCII.GetBytes(make()));
        return File.ReadAllText(file).Trim();
    }

    /// <summary>Empty for whatever was not sealed with the public key. Why not is told to nobody: that would help to guess.</summary>
    public string Open(string payload)
    {
        using var rsa = Load();
        try { return Encoding.ASCII.GetString(rsa.Decrypt(Convert.FromBase64String(payload), RSAEncryptionPadding.Pkcs1)); }
        catch (Exception error) when (error is FormatException or CryptographicException) { return ""; }
    }

    RSA Load()
    {
        var rsa = RSA.Create();
        rsa.ImportFromPem(privateKey);
        return rsa;
    }
}
