namespace Game.Testing;

/// <summary>Keeps count of the layout files of which the tireless player has seen anything.</summary>
public sealed class SeenLayouts
{
    /// <summary>The theme, and what only authors see.</summary>
    static readonly string[] notForPlayers = ["theme.xml", "qa/", "tryouts/", "parts/"];

    readonly HashSet<Design> designs = [];

    /// <summary>Many a closed screen keeps an empty frame switched on. Only what holds a text or a picture counts.</summary>
    internal void Note(List<Widget> view)
    {
        foreach (var shown in view.Where(widget => widget is Label or Picture or Icon))
            for (var widget = shown; widget is not null; widget = widget.Parent as Widget) designs.Add(widget.Design);
    }

    public IEnumerable<string> Missing(string folder)
    {
        var sources = designs.Select(design => design.Source.Split(':')[0]).ToHashSet();
        return Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Where(file => !notForPlayers.Any(file.StartsWith) && !sources.Contains(Path.GetFileName(file)))
            .Order(StringComparer.Ordinal);
    }
}
