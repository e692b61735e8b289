using System.Security.Cryptography;
using System.Text;

namespace Game.Services;

/// <summary>By what the account service knows this device. It lies in the data folder, beside what it opens: a copied folder keeps its account.</summary>
public static class DeviceIdentity
{
    const string FileName = "device.txt";
    const int Bytes = 16, LettersInLog = 6;

    public static string Id
    {
        get
        {
            if (Storage.ReadText(FileName)?.Trim() is { Length: > 0 } known) return known;
            // No dice: this must differ between devices, also when the game has a fixed seed.
            var fresh = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Bytes));
            Storage.WriteText(FileName, fresh);
            return fresh;
        }
    }

    /// <summary>Enough to tell two devices apart in a log, and no way to log in.</summary>
    public static string ShortHash => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Id)))[..LettersInLog];
}
