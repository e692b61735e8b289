using System.Globalization;

namespace Engine;

/// <summary>What the machine can do. The window adds what it knows of the graphics; tests set what they like.</summary>
public static class Device
{
    /// <summary>What a processor that does not tell its speed is taken for.</summary>
    const int UsualMegahertz = 2400;
    const int BytesInMegabyte = 1024 * 1024;
    const int UsualGraphicsMegabytes = 1024;
    const float UsualDensity = 96;

    static readonly string[] softwareDrivers = ["llvmpipe", "softpipe", "swiftshader", "software", "basic render"];

    public static int ProcessorMegahertz { get; set; } = ReadMegahertz();
    public static int ProcessorCount { get; set; } = Environment.ProcessorCount;
    public static int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte);
    /// <summary>0 where pictures are drawn by the processor.</summary>
    public static int GraphicsMegabytes { get; set; }
    public static bool HasModernGraphics { get; set; }
    /// <summary>Whether the processor does the work of a graphics card.</summary>
    public static bool DrawsInSoftware { get; set; }
    /// <summary>Pixels in an inch of the screen.</summary>
    public static float Density { get; set; } = UsualDensity;

    /// <summary>The language that its owner has chosen, named in English.</summary>
    public static string Language { get; set; } = "English";

    /// <summary>For the window of a device that can shake. A desktop has nobody who listens.</summary>
    public static Signal Vibrating = new();

    /// <summary>Two capitals such as "GB", or empty where the system does not say.</summary>
    public static string Region { get; set; } = ReadRegion();

    /// <summary>The window listens, and hands the address to the system's browser.</summary>
    public static Signal<Uri> OpeningLink = new();

    /// <summary>Returns whether it is an https address: anything else could start a program, and is not opened.</summary>
    public static bool OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme != Uri.UriSchemeHttps) return false;
        OpeningLink.Raise(link);
        return true;
    }

    /// <summary>The game's own culture is the invariant one, so the system's is asked: "en-GB", or "en_GB.UTF-8" on Linux.</summary>
    static string ReadRegion()
    {
        string?[] locales = [Environment.GetEnvironmentVariable("LC_ALL"), Environment.GetEnvironmentVariable("LANG"),
            CultureInfo.InstalledUICulture.Name];
        return locales.SelectMany(locale => (locale ?? "").Split('.')[0].Split('_', '-', '@').Skip(1))
            .FirstOrDefault(part => part.Length == 2 && part.All(char.IsAsciiLetterUpper), "");
    }

    /// <summary>One short shake.</summary>
    public static void Vibrate() => Vibrating.Raise();

    /// <summary>OpenGL tells the name of what draws, but not its memory. Any card that can start the game has enough for it.</summary>
    public static void MeetGraphics(string name)
    {
        DrawsInSoftware = softwareDrivers.Any(driver => name.Contains(driver, StringComparison.OrdinalIgnoreCase));
        HasModernGraphics = !DrawsInSoftware;
        GraphicsMegabytes = DrawsInSoftware ? 0 : UsualGraphicsMegabytes;
    }

    /// <summary>
    /// The processor's speed, which only Linux tells. An idle processor reports too little, so the usual value is the least.
    /// </summary>
    static int ReadMegahertz()
    {
        const string File = "/proc/cpuinfo", Field = "cpu MHz";
        if (!System.IO.File.Exists(File)) return UsualMegahertz;
        var fastest = System.IO.File.ReadLines(File).Where(line => line.StartsWith(Field))
            .Select(line => float.TryParse(line[(line.IndexOf(':') + 1)..], CultureInfo.InvariantCulture, out var speed) ? speed : 0)
            .DefaultIfEmpty(0).Max();
        return Math.Max(UsualMegahertz, (int)fastest);
    }
}
