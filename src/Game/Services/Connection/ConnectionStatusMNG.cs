namespace Game.Services;

/// <summary>
/// Whether the game has the connection that it needs: to the account service in use, unless addresses to probe are named.
/// </summary>
public sealed class ConnectionStatusMNG : Component, ISingle
{
    const int ProbeSeconds = 5;

    readonly ServiceLine line = new();

    /// <summary>Web sites, tried in this order. Without any, nothing leaves the machine.</summary>
    public string[] ProbeAddresses { get; set; } = [];
    public float CheckEverySeconds { get; set; } = 5;
    /// <summary>As the last check found it.</summary>
    public bool ActiveInternetConnection { get; private set; }

    protected override void Frame() => line.GiveUpLate();
    protected override void Destroyed() => line.HangUp();

    public void CheckForInternetConnection(Action<bool>? callback)
    {
        if (ProbeAddresses.Length > 0) Run(Probe(Tell));
        // Any answer of the service shows that it is there, even a refusal.
        else line.Ask(ServiceOperation.GetTime, new { }, answer => Tell(true), error => Tell(error.Error != ServiceError.Unavailable));

        void Tell(bool isConnected)
        {
            ActiveInternetConnection = isConnected;
            callback?.Invoke(isConnected);
        }
    }

    public IEnumerator<Wait> CheckUntilInternetConnectionAvailable(Action<bool> callback) =>
        CheckUntilInternetConnectionAvailable(CheckEverySeconds, callback);

    /// <summary>Every answer is passed on. The seconds are game time.</summary>
    public IEnumerator<Wait> CheckUntilInternetConnectionAvailable(float everySeconds, Action<bool> callback)
    {
        ActiveInternetConnection = false;
        while (!ActiveInternetConnection)
        {
            CheckForInternetConnection(callback);
            yield return Wait.GameSeconds(everySeconds);
        }
    }

    IEnumerator<Wait> Probe(Action<bool> tell)
    {
        var probe = AnyAnswers(ProbeAddresses);
        yield return probe;
        tell(probe.Result);
    }

    static async Task<bool> AnyAnswers(string[] addresses)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(ProbeSeconds) };
        foreach (var address in addresses)
            if (await Answers(client, address).ConfigureAwait(false)) return true;
        return false;
    }

    /// <summary>Whether a site answers with success. One that is down, slow or misspelt in the setting does not.</summary>
    static async Task<bool> Answers(HttpClient client, string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var site) || site.Scheme is not ("http" or "https")) return false;
        try
        {
            using var answer = await client.GetAsync(site, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
            return answer.IsSuccessStatusCode;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }
}
