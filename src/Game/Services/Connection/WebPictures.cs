namespace Game.Services;

/// <summary>Pictures that are named by a web address. Each is downloaded once, over https only, and dropped if it is too large.</summary>
public static class WebPictures
{
    const string LogTag = "WEB";
    const int MostBytes = 2 * 1024 * 1024, MostPixelsAcross = 2048, PatienceSeconds = 20;

    static readonly Dictionary<string, Task<Texture?>> downloads = [];

    [OnRestart]
    static void Forget() => downloads.Clear();

    /// <summary>Starts the download, so that the picture is there when it is to be shown.</summary>
    public static void Start(string address) => DownloadOf(address);

    /// <summary>Null until the picture has come.</summary>
    public static Texture? At(string address) => DownloadOf(address) is { IsCompletedSuccessfully: true } done ? done.Result : null;

    /// <summary>Hands the picture over when it has come, at once if it is there already. Nothing happens if it never comes.</summary>
    public static IEnumerator<Wait> Show(string address, Action<Texture> show)
    {
        if (DownloadOf(address) is not { } download) yield break;
        while (!download.IsCompleted) yield return Wait.NextFrame;
        if (At(address) is { } texture) show(texture);
        else Debugger.LogWarning(LogTag, $"{address}: {download.Exception?.InnerException?.Message ?? "no picture, or one too large"}");
    }

    static Task<Texture?>? DownloadOf(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps) return null;
        return downloads.TryGetValue(address, out var download) ? download : downloads[address] = Download(uri);
    }

    static async Task<Texture?> Download(Uri uri)
    {
        using var client = new HttpClient { MaxResponseContentBufferSize = MostBytes, Timeout = TimeSpan.FromSeconds(PatienceSeconds) };
        // Only its size is read here: the pixels are not decoded before it is drawn.
        var image = SKImage.FromEncodedData(await client.GetByteArrayAsync(uri).ConfigureAwait(false));
        return image is { Width: <= MostPixelsAcross, Height: <= MostPixelsAcross }
            ? new PaintedTexture(image.Width, image.Height, canvas => canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default))
            : null;
    }
}
