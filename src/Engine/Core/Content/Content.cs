namespace Engine;

/// <summary>
/// The folder with everything the game reads. What is made from it, such as databases and sounds, lies in "made" inside it.
/// </summary>
public static class Content
{
    static string? folder;

    /// <summary>Found from the program's own folder upwards.</summary>
    public static string Folder { get => folder ??= Search(); set => folder = value; }

    public static string PathOf(string name) => Path.Combine(Folder, name);
    public static string PathOfMade(string name) => Path.Combine(Folder, "made", name);

    static string Search()
    {
        for (var here = AppContext.BaseDirectory; here is not null; here = Path.GetDirectoryName(here))
            if (File.Exists(Path.Combine(here, "content", "layouts", "theme.xml"))) return Path.Combine(here, "content");
        throw new ContentException($"there is no folder 'content' beside {AppContext.BaseDirectory} or above it: put the content there");
    }
}
