namespace Game.Services;

/// <summary>Whether the device is online.</summary>
[StandIn]
public sealed class ConnectionStatusMNG : Component, ISingle
{
    public bool ActiveInternetConnection { get; private set; } = true;
    public void CheckForInternetConnection(Action<bool> callback) => callback(ActiveInternetConnection);
}
