namespace Game.App;

/// <summary>The envelope of save files.</summary>
public static class Encryption
{
    public static string Encrypt(string toEncrypt, string password) => toEncrypt;
    public static string Decrypt(string toDecrypt, string password) => toDecrypt;
}
