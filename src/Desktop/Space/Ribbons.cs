namespace Desktop.Space;

/// <summary>Surfaces that are made anew for each picture, because they turn to the camera or follow something.</summary>
sealed class Ribbons
{
    /// <summary>More than these in one drawing are left out.</summary>
    const int MostQuads = 2048;

    static readonly int[] cornersOfQuad = [0, 1, 2, 0, 2, 3];

    readonly Corner[] corners = new Corner[4 * MostQuads];
    readonly GpuMesh mesh;
    int count;

    public Ribbons()
    {
        var triangles = Enumerable.Range(0, MostQuads).SelectMany(quad => cornersOfQuad.Select(corner => (ushort)(quad * 4 + corner)));
        mesh = new(corners, [.. triangles], [(0, 0)], changes: true);
    }

    public void Begin() => count = 0;

    /// <summary>Four corners, from the upper left round.</summary>
    public void Add(params ReadOnlySpan<Corner> quad)
    {
        if (count + quad.Length > corners.Length) return;
        quad.CopyTo(corners.AsSpan(count));
        count += quad.Length;
    }

    /// <summary>A whole picture around a point, with the ways from there to its right and upper edges.</summary>
    public void Add(Vector3 middle, Vector3 right, Vector3 up, SKColor color)
    {
        var packed = Corner.Pack(color);
        Add(new Corner { Point = middle - right + up, Spot = new(0, 0), Color = packed },
            new Corner { Point = middle + right + up, Spot = new(1, 0), Color = packed },
            new Corner { Point = middle + right - up, Spot = new(1, 1), Color = packed },
            new Corner { Point = middle - right - up, Spot = new(0, 1), Color = packed });
    }

    public void Draw(Pass pass, Material material)
    {
        if (count == 0) return;
        GpuShader.Set(pass.Wear(material).Place, Matrix4x4.Identity);
        mesh.Change(corners.AsSpan(0, count), count / 4 * cornersOfQuad.Length);
        mesh.Draw(0);
    }
}
