using System.Globalization;

namespace Browser;

/// <summary>
/// "./browse [WORD]" lists the visual scenes in a window. With "--run" they run by themselves and leave their pictures.
/// "./browse --matches N" plays a career in the window instead, to measure its memory.
/// </summary>
static class Program
{
    [STAThread]
    static int Main(string[] words)
    {
        NativeHeap.KeepSmall();
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            return words is ["--matches", var count] && int.TryParse(count, out var matches) ? LiveCareer(matches) : ShowScenes(words);
        }
        catch (ContentException error)
        {
            Console.Error.WriteLine($"browse: {error.Message}");
            return 1;
        }
    }

    static int ShowScenes(string[] words)
    {
        var scenes = Chosen(words.FirstOrDefault(word => word != "--run") ?? "");
        using var window = OpenWindow();
        if (words.Contains("--run")) return new Unattended(window).Run(scenes) ? 0 : 1;
        new Visit(window, scenes).Run();
        return 0;
    }

    static int LiveCareer(int matches)
    {
        using var window = OpenWindow();
        new LongCareer(window).Live(matches);
        return 0;
    }

    static GameWindow OpenWindow()
    {
        Display.Check();
        return new((540, 960));
    }

    static List<Type> Chosen(string word)
    {
        var scenes = VisualScene.All.Where(scene => scene.Name.Contains(word, StringComparison.OrdinalIgnoreCase)).ToList();
        return scenes.Count > 0 ? scenes : throw ContentException.Unknown("scene", word, VisualScene.All.Select(scene => scene.Name));
    }
}
