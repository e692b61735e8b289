using System.Globalization;

namespace Game.Economy;

/// <summary>Asks a time service on the web, for a game that is set not to trust its device.</summary>
static class WebTime
{
    const int TimeoutSeconds = 10, MostBytes = 1024;

    /// <summary>In the device's zone. None when nothing answers with a date.</summary>
    public static async Task<DateTime?> Fetch(string address)
    {
        using var web = new HttpClient { Timeout = TimeSpan.FromSeconds(TimeoutSeconds), MaxResponseContentBufferSize = MostBytes };
        try
        {
            var text = await web.GetStringAsync(address).ConfigureAwait(false);
            return DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time : null;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException
            or UriFormatException or NotSupportedException)
        {
            return null;
        }
    }
}
