using System.Net.NetworkInformation;

namespace Game.Services;

/// <summary>Finds out by a ping whether the internet can be reached. Mobile data does not count.</summary>
/// <param name="ping">Sends one, and tells whether it was answered.</param>
public sealed class InternetChecker(Func<bool> hasLocalNetwork, Func<Task<bool>> ping)
{
    /// <summary>Real seconds.</summary>
    const float waitingTime = 2;

    /// <param name="pingAddress">Without one, nothing is sent and nothing is reached.</param>
    public InternetChecker(string pingAddress = "") : this(HasLocalNetwork, () => IsAnswered(pingAddress)) { }

    public bool InternetConnection { get; private set; }

    public IEnumerator<Wait> CheckConnectionStatus()
    {
        InternetConnection = false;
        if (!hasLocalNetwork()) yield break;
        var (reply, pingStartTime) = (ping(), Clock.Real);
        yield return Wait.Until(() => reply.IsCompleted || Clock.Real - pingStartTime > waitingTime);
        InternetConnection = reply.IsCompleted && reply.Result;
    }

    static bool HasLocalNetwork() => NetworkInterface.GetAllNetworkInterfaces().Any(network => network is
    {
        OperationalStatus: OperationalStatus.Up,
        NetworkInterfaceType: not (NetworkInterfaceType.Loopback or NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2),
    });

    static async Task<bool> IsAnswered(string address)
    {
        if (address == "") return false;
        using var sender = new Ping();
        try
        {
            return (await sender.SendPingAsync(address).ConfigureAwait(false)).Status == IPStatus.Success;
        }
        catch (Exception error) when (error is PingException or PlatformNotSupportedException or ArgumentException)
        {
            // An unknown host, or a system that does not let this program ping.
            return false;
        }
    }
}
