using System.Security.Cryptography;
using System.Text;

namespace Game.App.Saves;

/// <summary>The envelope of save files: one line of text that nobody edits by accident.</summary>
public static class Encryption
{
    /// <summary>The key that all save files share. Files are read only with the key that they were written with.</summary>
    public static string Password => Tuning.Load<SaveFileKey>("SaveFiles").Key;

    /// <summary>Leaves the text as it is while the game writes plain files.</summary>
    public static string Encrypt(string toEncrypt, string password) => IsOn ? Encipher(toEncrypt, password) : toEncrypt;

    /// <summary>Plain files are read at any time.</summary>
    public static string Decrypt(string toDecrypt, string password)
    {
        if (IsPlain(toDecrypt)) return toDecrypt;
        var text = Decipher(toDecrypt, password);
        Debugger.Log("JSON", "Fichero desencriptado correctamente");
        return text;
    }

    internal static bool IsOn => ZVGameManager.InstanceOrNone?.Enable_Encryption != false;

    internal static bool IsPlain(string text) => text is ['[' or '{', ..];

    internal static string Encipher(string text, string key)
    {
        using var cipher = Cipher(key);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    /// <summary>Fails on anything that was not written with this key, or was cut.</summary>
    internal static string Decipher(string line, string key)
    {
        if (line == "") throw new FormatException("the file is empty");
        using var cipher = Cipher(key);
        return new UTF8Encoding(false, throwOnInvalidBytes: true)
            .GetString(cipher.DecryptEcb(Convert.FromBase64String(line), PaddingMode.PKCS7));
    }

    static Aes Cipher(string key)
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }
}
