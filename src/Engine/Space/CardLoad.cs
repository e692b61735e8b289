namespace Engine.Space;

/// <summary>What the 3D picture asks of the graphics card, for those who measure it. The window's renderer counts.</summary>
public static class CardLoad
{
    /// <summary>In the last picture, shadows included.</summary>
    public static int DrawCalls { get; private set; }
    public static int Triangles { get; private set; }
    /// <summary>Of all meshes, textures and buffers that it holds now.</summary>
    public static long Bytes { get; set; }

    public static void BeginPicture()
    {
        DrawCalls = 0;
        Triangles = 0;
    }

    public static void CountCall(int triangles)
    {
        DrawCalls++;
        Triangles += triangles;
    }
}
