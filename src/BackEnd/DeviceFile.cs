using System.Security.Cryptography;
using System.Text;

namespace BackEnd;

/// <summary>By what the service knows this device: made once, and kept beside the accounts that it opens.</summary>
sealed class DeviceFile(string folder)
{
    const int Bytes = 16;

    readonly string file = Path.Combine(folder, "device.txt");

    public string Id
    {
        get
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } known) return known;
            // No dice: this must differ between devices, also when two games have the same seed.
            var fresh = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(Bytes));
            Storage.WriteSafely(file, Encoding.UTF8.GetBytes(fresh));
            return fresh;
        }
    }
}
