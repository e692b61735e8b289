/*
 * Reads the text under servertime into a ServerTime, and throws a JsonException when the text does
 * not fit the pattern.
 */
using System.Globalization;
using System.Text.Json;

namespace Game.Online.Records;

/// <summary>The answer that tells the game server's date and time.</summary>
public sealed class ServerTimeAPIMessage : KamunoAPIBaseMessage
{
    const string Pattern = "yyyy-MM-dd H:m:s";

    public ServerTime ServerTime { get; private set; } = null!;

    /// <summary>
    /// The invariant culture keeps the device's regional calendar and separators out of the
    /// parsing.
    /// </summary>
    protected override void Take(Fields answer) => ServerTime =
        DateTime.TryParseExact(answer["servertime"].Text, Pattern, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? new(time)
            : throw new JsonException($"the server's time is not written {Pattern}");
}
