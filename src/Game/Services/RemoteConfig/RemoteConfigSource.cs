using System.Text.Json;

namespace Game.Services;

/// <summary>Where the values of the remote configuration come from: one JSON object, in a file or at an https address.</summary>
static class RemoteConfigSource
{
    /// <summary>The setting that names it. A file's path may start in the folder of the settings.</summary>
    public const string SettingName = "REMOTE_CONFIG";

    const int MostBytes = 64 * 1024;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    public static string Address => Settings.Get(SettingName, "");

    /// <summary>A file is read at once, so that a replay has its values in the same frame.</summary>
    public static async Task<Dictionary<string, string>> Fetch(string address)
    {
        var text = address.Contains("://")
            ? await Download(new(address)).ConfigureAwait(false)
            : Read(Path.Combine(Path.GetDirectoryName(Settings.File)!, address));
        return JsonElement.Parse(text).EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
    }

    static string Read(string file)
    {
        using var reader = new StreamReader(file);
        var letters = new char[MostBytes + 1];
        var count = reader.ReadBlock(letters);
        return count <= MostBytes ? new(letters, 0, count) : throw new InvalidDataException($"{file} is too long");
    }

    static async Task<string> Download(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps) throw new NotSupportedException("only https addresses are read");
        using var client = new HttpClient { Timeout = patience, MaxResponseContentBufferSize = MostBytes };
        return await client.GetStringAsync(address).ConfigureAwait(false);
    }
}
