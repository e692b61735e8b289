namespace Game.Testing;

/// <summary>Keeps count of the layout files of which the tireless player has seen anything.</summary>
public sealed class SeenLayouts
{
    /// <summary>The theme, and what only authors see.</summary>
    static readonly string[] notForPlayers = ["theme.xml", "qa/", "tryouts/", "menus/", "PlayTryout.xml", "start/StartListGUI.xml"];

    readonly HashSet<Design> designs = [];

    internal void Note(List<Widget> view)
    {
        foreach (var widget in view) designs.Add(widget.Design);
    }

    public IEnumerable<string> Missing(string folder)
    {
        var sources = designs.Select(design => design.Source.Replace('\\', '/')).ToList();
        return Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Where(file => !notForPlayers.Any(file.StartsWith) && !sources.Exists(source => source.Contains($"layouts/{file}")))
            .Order(StringComparer.Ordinal);
    }
}
