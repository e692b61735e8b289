/*
 * Holds the answers about news, the clock, settings and files, with the records they fill. The
 * JSON messages override Take, which checks the shape of the answer and copies its fields into a
 * property; the file message only wraps bytes given to its constructor.
 */
using System.Globalization;
using System.Text.Json;

namespace Game.Online.Records;

public sealed record News(string? Title, string? Body);

/// <summary>The server's clock as it was read, in no time zone.</summary>
public sealed record ServerTime(DateTime Time);

public sealed class NewsAPIMessage : KamunoAPIBaseMessage
{
    public List<News> News { get; private set; } = [];

    protected override void Take(Fields answer) =>
        News = [.. answer.MustBeArray().Items.Select(item => new News(item["title"].TextOrNone, item["body"].TextOrNone))];
}

public sealed class ServerTimeAPIMessage : KamunoAPIBaseMessage
{
    /// <summary>
    /// A single H, m or s takes one or two digits, so 7:4:9 and 07:04:09 both parse, while month
    /// and day need two.
    /// </summary>
    const string Pattern = "yyyy-MM-dd H:m:s";

    public ServerTime ServerTime { get; private set; } = null!;

    protected override void Take(Fields answer) => ServerTime =
        DateTime.TryParseExact(answer["servertime"].Text, Pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? new(time)
            : throw new JsonException($"the server's time is not written {Pattern}");
}

public sealed class ConfigAPIDataMessage : KamunoAPIBaseMessage
{
    public OrderedDictionary<string, string> ConfigParams { get; } = [];

    public override string ToJSON() => DictionaryToJSON(ConfigParams);

    protected override void Take(Fields answer)
    {
        // Assigning through the indexer lets a repeated name replace the earlier value, where Add
        // would throw.
        foreach (var (key, value) in answer.MustBeObject().Members) ConfigParams[key] = value.Text;
    }
}

public sealed class FileAPIDataMessage(byte[] data) : KamunoAPIBaseMessage
{
    /// <summary>
    /// Hands out the same array that the constructor got, so a change to it shows here too.
    /// </summary>
    public byte[] Data => data;
}
