namespace Engine.Space;

/// <summary>How much effort the picture is worth on this machine. The game sets it, the window's renderer keeps to it.</summary>
public static class Rendering
{
    /// <summary>Pictures a second, at most.</summary>
    public static int FrameRate { get; set; } = 60;
    public static bool WaitsForScreen { get; set; }
    /// <summary>Size of the 3D picture as a share of the window. The window itself always keeps its size.</summary>
    public static float Resolution { get; set; } = 1;
    /// <summary>Samples for each pixel where edges are smoothed: 0 or 2.</summary>
    public static int Smoothing { get; set; }
    /// <summary>Higher keeps fine meshes for longer while things move away.</summary>
    public static float DetailBias { get; set; } = 1;
    /// <summary>The finest version of a mesh that may be shown: 0 is the best, 1 the next one.</summary>
    public static int FinestDetail { get; set; }
    /// <summary>How many bones may pull at one point of a body: 4 or 2.</summary>
    public static int BonesForPoint { get; set; } = 4;
    /// <summary>How costly shaders may be, 310 to 370.</summary>
    public static int ShaderCeiling { get; set; } = 370;

    [OnRestart]
    static void Restart() => (FrameRate, WaitsForScreen, Resolution, Smoothing, DetailBias, FinestDetail, BonesForPoint, ShaderCeiling) = (60, false, 1, 0, 1, 0, 4, 370);
}
