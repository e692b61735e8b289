using System.Runtime.InteropServices;

namespace Desktop.Gpu;

/// <summary>One corner as the shaders take it, in this order from location 0.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Corner
{
    public Vector3 Point, Normal;
    public Vector2 Spot;
    /// <summary>Red, green, blue and alpha, a byte each.</summary>
    public uint Color;
    public uint Bones, Weights;

    public static uint Pack(SKColor color) => Pack(color.Red, color.Green, color.Blue, color.Alpha);
    public static uint Pack(byte a, byte b, byte c, byte d) => (uint)(a | b << 8 | c << 16 | d << 24);
}
