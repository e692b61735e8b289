namespace Forge;

/// <summary>A layout as a player would see it, in one window shape and with one set of sample data.</summary>
sealed class Preview : IDisposable
{
    /// <summary>The first of the shapes: one for each that a layout can name as a condition.</summary>
    public const int UsualShapes = 3;

    public static readonly (string Name, int Width, int Height)[] Shapes =
        [("tall", 540, 960), ("square", 720, 960), ("wide", 1600, 900), ("4:3", 1280, 960)];
    public static readonly string[] Cases = ["usual", "hard", "empty"];

    readonly Widget widgets;
    readonly Screen screen;

    /// <summary>All layouts, with samples in the place of what the game would fill in. A missing text begins with "?".</summary>
    public static Layouts Layouts { get; } = new(Content.PathOf("layouts"), key => Texts.Has(key) ? Texts.Get(key) : $"?{key}");

    public Preview(string layout, int shape, int sample)
    {
        // The hard case has a device that covers some of the window.
        var covered = sample == 1 && shape == 0 ? new Vector4(0, 36, 0, 16) : default;
        Window.Resize(new(Shapes[shape].Width, Shapes[shape].Height), covered);
        Layouts.Preview = sample;
        widgets = Layouts.Create(layout);
        screen = widgets.Add<Screen>();
        widgets.Active = true;
        Scenes.Active.Add(widgets);
        LetArrive();
        OpenFirstPanel();
    }

    /// <summary>Most screens are closed until code opens them, and then the layout alone would show nothing.</summary>
    void OpenFirstPanel()
    {
        for (List<Widget> level = [widgets]; screen.IsBlank && level.Count > 0; level = [.. level.SelectMany(widget => widget.Parts)])
        {
            level.Find(widget => !widget.Active)?.Active = true;
            LetArrive();
        }
    }

    /// <summary>Longer than any motion with which something appears.</summary>
    void LetArrive() => screen.Update(5);

    public IEnumerable<string> Faults => screen.Faults();
    public void Paint(SKCanvas canvas) => screen.Paint(canvas);
    public void Dispose() => widgets.DestroyNow();
}
