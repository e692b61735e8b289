namespace Tests.Visual;

/// <summary>
/// Watches a scene in the tests. Its pictures, in artifacts/scenes, show the interface over plain grass: 3D needs the window.
/// </summary>
sealed class NoDisplay : IAudience
{
    static readonly SKColor grass = new(0x2C, 0x6B, 0x3F);

    public void TakePicture(string scene, string name)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Window.Size.X, (int)Window.Size.Y));
        surface.Canvas.Clear(grass);
        foreach (var screen in Screen.Shown) screen.PaintWhole(surface.Canvas);
        using var picture = surface.Snapshot();
        Artifacts.Keep(picture, Artifacts.PathOf($"scenes/{scene}/{name}.png"));
        Assert.Empty(TestGame.Current.Lines(Missing.LogTag).Where(line => line.Contains("no picture") || line.Contains("no icon")).ToList());
    }
}
