namespace Game.Economy;

/// <summary>Pictures that events name by an address. Each is asked for once, over https only, and dropped if too large.</summary>
static class ChallengeImages
{
    const int MostBytes = 2 << 20, MostPixelsAcross = 2048, PatienceSeconds = 20;

    static readonly Dictionary<string, Task<Texture?>> asked = [];

    [OnRestart]
    static void Forget() => asked.Clear();

    /// <summary>None until it has come.</summary>
    public static Texture? At(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps) return null;
        if (!asked.TryGetValue(address, out var download)) asked[address] = download = GrabDownloadImage(uri);
        return download.IsCompletedSuccessfully ? download.Result : null;
    }

    static async Task<Texture?> GrabDownloadImage(Uri uri)
    {
        using var client = new HttpClient { MaxResponseContentBufferSize = MostBytes, Timeout = TimeSpan.FromSeconds(PatienceSeconds) };
        try
        {
            // Only its size is read here: the pixels are not decoded before it is drawn.
            var image = SKImage.FromEncodedData(await client.GetByteArrayAsync(uri).ConfigureAwait(false));
            return image is { Width: <= MostPixelsAcross, Height: <= MostPixelsAcross }
                ? new PaintedTexture(image.Width, image.Height, canvas => canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default))
                : null;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or ArgumentException) { return null; }
    }
}
