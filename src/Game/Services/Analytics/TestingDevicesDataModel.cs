namespace Game.Services;

/// <summary>The devices of the people who test the game.</summary>
public sealed class TestingDevicesDataModel
{
    public static TestingDevicesDataModel? OfTheBuild => Tuning.LoadOrNone<TestingDevicesDataModel>("TestingDevices");

    public List<TestingDevice> Devices { get; set; } = [];

    /// <param name="Name">The name of the device's owner.</param>
    public sealed record TestingDevice(string Name, string Id);

    public bool IsTestingDevice(string deviceId) =>
        Devices.Exists(device => device.Id.Equals(deviceId, StringComparison.OrdinalIgnoreCase));
}
