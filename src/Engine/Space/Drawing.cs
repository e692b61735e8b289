namespace Engine.Space;

/// <summary>What the window can do for those who ask in the middle of a frame.</summary>
public interface IDrawing
{
    /// <summary>Draws a camera's target at once.</summary>
    void Draw(Camera camera);
    /// <summary>Draws it before the window's next picture.</summary>
    void DrawLater(Camera camera);
    /// <summary>Paints a texture now, so that the frame in which it is first seen does not stutter.</summary>
    void Prepare(Texture texture);
    /// <summary>A texture as an image for this canvas, to be drawn and disposed at once. Null if the canvas could not show it.</summary>
    SKImage? ImageOf(Texture texture, SKCanvas canvas);
}

/// <summary>The one that draws. Without a window there is none: all else works the same, only nobody sees it.</summary>
public static class Drawing
{
    public static IDrawing? Now { get; set; }
}
