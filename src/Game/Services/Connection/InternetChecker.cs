using System.Net.NetworkInformation;

namespace Game.Services;

/// <summary>Finds out by a ping whether the internet can be reached. Mobile data does not count.</summary>
/// <param name="pingAddress">Without one, nothing is sent and nothing is reached.</param>
public sealed class InternetChecker(string pingAddress = "")
{
    const int WaitingMilliseconds = 2000;

    public bool InternetConnection { get; private set; }

    static bool HasLocalNetwork => NetworkInterface.GetAllNetworkInterfaces().Any(network => network is
    {
        OperationalStatus: OperationalStatus.Up,
        NetworkInterfaceType: not (NetworkInterfaceType.Loopback or NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2),
    });

    public IEnumerator<Wait> CheckConnectionStatus()
    {
        InternetConnection = false;
        if (pingAddress == "" || !HasLocalNetwork) yield break;
        using var ping = new Ping();
        var reply = ping.SendPingAsync(pingAddress, WaitingMilliseconds);
        yield return Wait.Until(() => reply.IsCompleted);
        InternetConnection = reply is { IsCompletedSuccessfully: true, Result.Status: IPStatus.Success };
    }
}
