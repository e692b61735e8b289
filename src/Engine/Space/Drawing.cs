namespace Engine.Space;

/// <summary>What the window can do for those who ask in the middle of a frame.</summary>
public interface IDrawing
{
    /// <summary>Draws a camera's target at once.</summary>
    void Draw(Camera camera);
    /// <summary>A texture as the interface can paint it in the same graphics context.</summary>
    SKImage? ImageOf(Texture texture, GRRecordingContext? context);
}

/// <summary>How the scene is drawn. It all works without a window too, only nobody sees it.</summary>
public static class Drawing
{
    /// <summary>The one that draws, or null without a window.</summary>
    public static IDrawing? Now { get; set; }

    /// <summary>Pixels of the scene for one of the window, each way: 2 has the smoothest edges, 0.5 is the fastest. The window and the interface keep their size.</summary>
    public static float Resolution { get; set; } = 1;
    public static int FramesPerSecond { get; set; } = 60;
    public static bool HasShadows { get; set; } = true;
    /// <summary>More than 1 keeps fine meshes for things farther away.</summary>
    public static float Detail { get; set; } = 1;
}
