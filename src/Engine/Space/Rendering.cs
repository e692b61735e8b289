namespace Engine.Space;

public enum ShadowKind { None, Plain, Soft }

/// <summary>How much effort the picture is worth on this machine. The game sets it, the window's renderer keeps to it.</summary>
public static class Rendering
{
    const int BestShaders = 370, ShadersWithoutShadows = 320, ShadersWithSoftShadows = 360;
    /// <summary>How many pixels of a full match one processor colours while 30 pictures a second are drawn.</summary>
    const float PixelsOfProcessor = 185_000;
    const float LeastLarger = 1.25f, MostLarger = 1.5f;

    /// <summary>Pictures a second, at most. The window never waits for the screen.</summary>
    public static int FrameRate { get; set; }
    /// <summary>Size of the 3D picture as a share of the window. The window itself always keeps its size.</summary>
    public static float Resolution { get; set; }
    /// <summary>Above 0, edges are smoothed with at least this many samples for each pixel.</summary>
    public static int Smoothing { get; set; }
    /// <summary>Higher keeps fine meshes for longer while things move away.</summary>
    public static float DetailBias { get; set; }
    /// <summary>The finest version of a mesh that may be shown: 0 is the best, 1 the next one.</summary>
    public static int FinestDetail { get; set; }
    /// <summary>How many bones may pull at one point of a body: 4 or 2.</summary>
    public static int BonesForPoint { get; set; }
    /// <summary>How costly shaders may be, 310 to 370.</summary>
    public static int ShaderCeiling { get; set; }

    public static ShadowKind Shadows => ShaderCeiling switch
    {
        <= ShadersWithoutShadows => ShadowKind.None,
        < ShadersWithSoftShadows => ShadowKind.Plain,
        _ => ShadowKind.Soft,
    };

    /// <summary>Texels along each side. A processor needs milliseconds only to wipe the larger one.</summary>
    public static int ShadowMapSize => Device.DrawsInSoftware ? 1024 : 2048;

    /// <summary>
    /// The size of the 3D picture for a window. Several samples for each pixel are cheap on a card and very slow in software,
    /// which smooths edges by drawing larger instead, and never draws more pixels than its processors manage in time.
    /// </summary>
    public static SKSizeI SceneSize(Vector2 window)
    {
        var share = Device.DrawsInSoftware ? ShareInSoftware(window) : Resolution;
        var size = Vector2.Max(Vector2.One, Vector2.Round(window * share));
        return new((int)size.X, (int)size.Y);
    }

    static float ShareInSoftware(Vector2 window)
    {
        var affordable = MathF.Sqrt(Device.ProcessorCount * PixelsOfProcessor / (window.X * window.Y));
        // Only a little larger than the window, a picture is blurred and no smoother.
        if (Smoothing > 0 && affordable >= LeastLarger) return Math.Min(Resolution * MostLarger, affordable);
        return Math.Min(Resolution, affordable);
    }

    static Rendering() => Restart();

    [OnRestart]
    static void Restart()
    {
        FrameRate = 60;
        Resolution = 1;
        Smoothing = 2;
        DetailBias = 1;
        FinestDetail = 0;
        BonesForPoint = 4;
        ShaderCeiling = BestShaders;
    }
}
