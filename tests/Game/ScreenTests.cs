namespace Tests;

public class ScreenTests
{
    /// <summary>Everything that a class looks for in its layout or scene is there. All that is missing is told at once.</summary>
    [Fact]
    public void Every_class_fits_its_layout()
    {
        using var game = new TestGame();
        var scenes = Directory.EnumerateFiles(Content.PathOf("scenes"), "*.xml", SearchOption.AllDirectories)
            .Select(Path.GetFileNameWithoutExtension);
        var missing = GameContent.Layouts.Files.Concat(scenes).SelectMany(name => Missing(Template.Find(name!))).Distinct().ToList();
        Assert.True(missing.Count == 0, string.Join("\n", missing));
    }

    static IEnumerable<string> Missing(Template template)
    {
        // Outside the loaded scenes, so that nothing comes to life.
        var made = new SceneObject { Active = false }.Add(template);
        foreach (var component in made.All<Component>())
        {
            string? missing = null;
            try { component.Object.Bind(component); }
            catch (ContentException error) { missing = error.Message; }
            if (missing is not null) yield return missing;
        }
    }
}
