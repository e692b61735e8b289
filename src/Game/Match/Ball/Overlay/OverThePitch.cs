namespace Game.Match.Ball;

/// <summary>Ties parts of the interface to places in the stadium.</summary>
public static class OverThePitch
{
    /// <summary>Moves a widget to where a place is seen by the camera that shows the play now.</summary>
    public static void PlaceOver(this Widget widget, Vector3 place)
    {
        if (CameraOnPitch() is { } camera) widget.PlaceAtPixel(camera.ToScreen(place));
    }

    /// <summary>Moves a widget so that its lower edge is where a place is seen.</summary>
    public static void StandOn(this Widget widget, Vector3 place)
    {
        if (CameraOnPitch() is not { } camera || widget.Root is not { } screen) return;
        screen.Arrange();
        widget.PlaceAtPixel(camera.ToScreen(place) - Vector2.UnitY * widget.Height / 2 * screen.Scale);
    }

    /// <summary>Moves a widget to a pixel, but keeps it wholly inside the window.</summary>
    public static void PlaceAtPixel(this Widget widget, Vector2 pixel)
    {
        if (widget.Root is not { } screen) return;
        screen.Arrange();
        var seen = pixel / screen.Scale;
        var room = new Vector2(widget.Width, widget.Height) / 2;
        var inside = Vector2.Max(room, Vector2.Min(seen, new Vector2(screen.Size.Width, screen.Size.Height) - room));
        widget.Position = new(inside, 0);
    }

    static Camera? CameraOnPitch()
    {
        var view = ZVCamera.Instance;
        return view.Camera.IsEnabled ? view.Camera : view.CameraAutoplay1;
    }
}
