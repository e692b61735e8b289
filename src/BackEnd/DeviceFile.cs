using System.Security.Cryptography;
using System.Text;

namespace BackEnd;

/// <summary>The id by which the service knows this device. Losing it loses the account, so it is kept twice, with a checksum.</summary>
static class DeviceFile
{
    const int Bytes = 16, LettersOfCheck = 8;

    static readonly string[] names = ["device.txt", "device.copy.txt"];

    /// <summary>Made at the first start.</summary>
    public static string IdIn(string folder)
    {
        var files = names.Select(name => Path.Combine(folder, name)).ToList();
        // Not from Dice: the id must differ between devices, also when two games have the same seed.
        var id = files.Select(Read).FirstOrDefault(known => known is not null)
            ?? Convert.ToHexString(RandomNumberGenerator.GetBytes(Bytes));
        foreach (var file in files.Where(file => Read(file) != id))
        {
            if (File.Exists(file)) Log.Write("ACCOUNTS", $"{file} was damaged and is now {Storage.KeepAside(file)}");
            Storage.WriteSafely(file, Encoding.UTF8.GetBytes($"{id} {CheckOf(id)}"));
        }
        return id;
    }

    static string? Read(string file) =>
        File.Exists(file) && Storage.Read(file).Trim().Split(' ') is [var id, var check] && check == CheckOf(id) ? id : null;

    static string CheckOf(string id) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"check {id}")))[..LettersOfCheck];
}
