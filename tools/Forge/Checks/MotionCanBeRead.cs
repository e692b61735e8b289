namespace Forge.Checks;

/// <summary>All clips, animation machines and behaviour trees can be read, and name only what is there.</summary>
sealed class MotionCanBeRead : Check
{
    public override IEnumerable<string> Faults()
    {
        // Machines need all clips: with a fault in those there is no sense in reading on.
        if (FaultOf(() => _ = MotionLibrary.Clips) is { } clips) return [clips];
        return NamesOf("*.machine").Select(name => FaultOf(() => MotionLibrary.Machine(name)))
            .Concat(NamesOf("*.tree").Select(name => FaultOf(() => new BehaviourTree { Tree = name }))).OfType<string>();
    }

    static IEnumerable<string> NamesOf(string files) => Directory.EnumerateFiles(Content.PathOf("motion"), files)
        .Order(StringComparer.Ordinal)
        .Select(file => Path.GetFileNameWithoutExtension(file)!);

    static string? FaultOf(Action read)
    {
        try { read(); }
        catch (ContentException error) { return error.Message; }
        return null;
    }
}
