using System.Runtime.InteropServices;

namespace Game.Services;

/// <summary>What a support mail tells of the device. Memory is in megabytes.</summary>
public sealed class SystemInfoMail
{
    public string DeviceModel { get; } = $"{RuntimeInformation.OSArchitecture} desktop";
    public string OperatingSystem { get; } = RuntimeInformation.OSDescription;
    public string Ram { get; } = $"{Device.MemoryMegabytes}";
    public string Vram { get; } = $"{Device.GraphicsMegabytes}";
    public string ProcessorsCount { get; } = $"{Device.ProcessorCount}";
}
