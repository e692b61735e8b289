using System.Globalization;

namespace Browser;

/// <summary>"./browse [WORD]" lists the visual scenes in a window. With "--run" they run by themselves and leave their pictures.</summary>
static class Program
{
    [STAThread]
    static int Main(string[] words)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            var scenes = Chosen(words.FirstOrDefault(word => word != "--run") ?? "");
            Display.Check();
            using var window = new GameWindow((540, 960));
            if (words.Contains("--run")) return new Unattended(window).Run(scenes) ? 0 : 1;
            new Visit(window, scenes).Run();
            return 0;
        }
        catch (ContentException error)
        {
            Console.Error.WriteLine($"browse: {error.Message}");
            return 1;
        }
    }

    static List<Type> Chosen(string word)
    {
        var scenes = VisualScene.All.Where(scene => scene.Name.Contains(word, StringComparison.OrdinalIgnoreCase)).ToList();
        return scenes.Count > 0 ? scenes : throw ContentException.Unknown("scene", word, VisualScene.All.Select(scene => scene.Name));
    }
}
