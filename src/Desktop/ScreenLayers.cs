namespace Desktop;

/// <summary>The interface: each screen has a layer over the scene.</summary>
sealed class ScreenLayers(Painter painter) : IDisposable
{
    readonly Dictionary<Screen, ScreenLayer> layers = [];

    public void Paint()
    {
        foreach (var (screen, layer) in layers)
            if (!Screen.Shown.Contains(screen) || layer.Size != Window.Size) Drop(screen);
        for (var i = 0; i < Screen.Shown.Count; i++) Paint(Screen.Shown[i]);
    }

    /// <summary>From back to front.</summary>
    public void Show()
    {
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        for (var i = 0; i < Screen.Shown.Count; i++) layers.GetValueOrDefault(Screen.Shown[i])?.Show();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    void Paint(Screen screen)
    {
        if (!layers.TryGetValue(screen, out var layer)) layers[screen] = new(screen, painter);
        else if (screen.Changed) layer.Paint();
    }

    void Drop(Screen screen)
    {
        if (layers.Remove(screen, out var layer)) layer.Dispose();
    }

    public void Dispose()
    {
        foreach (var screen in layers.Keys) Drop(screen);
    }
}
