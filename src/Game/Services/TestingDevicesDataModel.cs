namespace Game.Services;

/// <summary>The devices of the people who test the game.</summary>
public sealed class TestingDevicesDataModel
{
    /// <summary>Identifiers by the names of their owners.</summary>
    public Dictionary<string, string> Devices { get; set; } = [];

    public bool IsTestingDevice(string id) => Devices.Values.Contains(id, StringComparer.OrdinalIgnoreCase);
}
