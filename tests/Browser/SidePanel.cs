using Raylib_cs;
using Font = Engine.Interface.Font;

namespace Browser;

/// <summary>
/// The lines beside the game: scenes to choose from, or the steps of one. No widgets, for those would be part of the game.
/// </summary>
sealed class SidePanel
{
    public const int Width = 420;
    const int Height = 720, Margin = 20, HeadHeight = 104, LineHeight = 28;
    const int MostLines = (Height - HeadHeight) / LineHeight;

    static readonly Font heading = new(24, "Bold"), body = new(16, "Medium");

    readonly GameWindow window;
    readonly RenderTexture2D picture = LoadRenderTexture(Width, Height);
    readonly List<string> lines = [];
    string title = "", keys = "";
    int marked;

    public SidePanel(GameWindow window)
    {
        this.window = window;
        window.Drawn += Draw;
    }

    static Theme Theme => GameContent.Layouts.Theme;
    /// <summary>The marked line is always among those shown.</summary>
    int FirstShown => Math.Max(0, marked + 1 - MostLines);

    public void Show(string title, string keys, IEnumerable<string> lines, int marked = 0)
    {
        this.title = title;
        this.keys = keys;
        this.marked = marked;
        this.lines.Clear();
        this.lines.AddRange(lines);
        Repaint();
    }

    public void Add(string line)
    {
        marked = lines.Count;
        lines.Add(line);
        Repaint();
    }

    public int? ClickedLine()
    {
        var place = GetMousePosition() - new Vector2(Window.Size.X, HeadHeight);
        var line = FirstShown + (int)(place.Y / LineHeight);
        return IsMouseButtonPressed(MouseButton.Left) && place is { X: >= 0, Y: >= 0 } && line < lines.Count ? line : null;
    }

    void Repaint() => window.Painter.Paint(picture.Texture, Paint);

    void Paint(SKCanvas canvas)
    {
        canvas.Clear(Theme.Color("deep"));
        Write(canvas, title, heading, top: 14, mostLines: 1, "text");
        Write(canvas, keys, body, top: 52, mostLines: 2, "quiet");
        using var mark = new SKPaint { Color = Theme.Color("coral/30") };
        canvas.DrawRect(0, HeadHeight + (marked - FirstShown) * LineHeight, Width, LineHeight, mark);
        foreach (var (row, line) in lines.Skip(FirstShown).Take(MostLines).Index())
            Write(canvas, line, body, top: HeadHeight + row * LineHeight + 4, mostLines: 1, "text");
    }

    static void Write(SKCanvas canvas, string text, Font font, float top, int mostLines, string color)
    {
        var block = new TextBlock(text, font, Width - 2 * Margin, mostLines, shrink: 0.8f);
        block.Paint(canvas, SKRect.Create(Margin, top, Width - 2 * Margin, block.Height), 0, Theme.Tone(color));
    }

    void Draw()
    {
        var ground = Theme.Color("deep");
        DrawRectangle((int)Window.Size.X, 0, Width, GetScreenHeight(), new(ground.Red, ground.Green, ground.Blue, ground.Alpha));
        DrawTexture(picture.Texture, (int)Window.Size.X, 0, Color.White);
        Rlgl.DrawRenderBatchActive();
    }
}
