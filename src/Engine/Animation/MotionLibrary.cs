namespace Engine.Animation;

/// <summary>The clips and machines of content/motion. A clip is made ready when the first machine needs it.</summary>
public static class MotionLibrary
{
    const string ClipFiles = ".clips", MachineFiles = ".machine";

    static readonly Dictionary<string, Machine> machines = [];

    public static IReadOnlyDictionary<string, Clip> Clips => field ??= ClipReader.Read(FilesOf(ClipFiles).Select(Outline.Read));

    public static Machine Machine(string name)
    {
        if (machines.TryGetValue(name, out var machine)) return machine;
        var file = Content.PathOf($"motion/{name}{MachineFiles}");
        if (!File.Exists(file))
            throw ContentException.Unknown("machine", name, FilesOf(MachineFiles).Select(there => Path.GetFileNameWithoutExtension(there)));
        return machines[name] = new(name, Outline.Read(file), Clips);
    }

    static IEnumerable<string> FilesOf(string ending) =>
        Directory.EnumerateFiles(Content.PathOf("motion"), "*" + ending).Order(StringComparer.Ordinal);
}
