namespace Desktop;

/// <summary>The interface: each screen has a texture of the window's size, and only what changed in it is painted again.</summary>
sealed class ScreenLayers(Painter painter) : IDisposable
{
    readonly Dictionary<Screen, RenderTexture2D> layers = [];
    readonly List<Screen> gone = [];

    public void Paint()
    {
        foreach (var screen in layers.Keys) if (!Screen.Shown.Contains(screen)) gone.Add(screen);
        foreach (var screen in gone) Drop(screen);
        gone.Clear();
        foreach (var screen in Screen.Shown)
        {
            var isKept = layers.TryGetValue(screen, out var layer) && layer.Texture.Width == (int)Window.Size.X && layer.Texture.Height == (int)Window.Size.Y;
            if (isKept && !screen.Changed) continue;
            if (!isKept)
            {
                Drop(screen);
                layers[screen] = layer = LoadRenderTexture((int)Window.Size.X, (int)Window.Size.Y);
            }
            painter.Paint(layer.Texture.Id, layer.Texture.Width, layer.Texture.Height, screen.Paint, isKept);
        }
    }

    /// <summary>From back to front, over the scene.</summary>
    public void Show()
    {
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (var screen in Screen.Shown) if (layers.TryGetValue(screen, out var layer)) DrawTexture(layer.Texture, 0, 0, new(255, 255, 255, 255));
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    void Drop(Screen screen)
    {
        if (layers.Remove(screen, out var layer)) UnloadRenderTexture(layer);
    }

    public void Dispose()
    {
        foreach (var screen in layers.Keys.ToList()) Drop(screen);
    }
}
