namespace Game.Testing;

/// <summary>Keeps count of the layout files of which the tireless player has seen anything.</summary>
public sealed class SeenLayouts
{
    static readonly string[] outOfReach =
    [
        // Only authors see these.
        "qa/", "tryouts/", "console/", "drills/", "overlays/FrameCounter.xml", "minigames/SCCoreFightMiniGameTapCountGUI.xml",
        // Nothing in a career shows a banner or a written commentary.
        "services/SponsorBanner.xml", "broadcast/CommentaryPhrase.xml",
        // These have no text or picture of their own.
        "theme.xml", "overlays/ScreenLock.xml", "cards/card-prefabs.xml", "play/FrozenMoment.xml",
    ];

    readonly HashSet<Design> designs = [];

    /// <summary>Many a closed screen keeps an empty frame switched on. Only what holds a text or a picture counts.</summary>
    internal void Note(List<Widget> view)
    {
        foreach (var shown in view.Where(widget => widget is Label or Picture or Icon))
            for (var widget = shown; widget is not null; widget = widget.Parent as Widget) designs.Add(widget.Design);
    }

    /// <summary>Those that a player can reach, and that have not come up.</summary>
    public IEnumerable<string> Missing(string folder)
    {
        var sources = designs.Select(design => design.Source.Split(':')[0]).ToHashSet();
        return Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Where(file => !outOfReach.Any(file.StartsWith) && !sources.Contains(Path.GetFileName(file)))
            .Order(StringComparer.Ordinal);
    }
}
