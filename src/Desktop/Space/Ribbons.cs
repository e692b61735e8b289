namespace Desktop.Space;

/// <summary>Surfaces that are made anew for each picture, because they turn to the camera.</summary>
sealed class Ribbons
{
    Corner[] corners = new Corner[4 * 256];
    CardMesh? mesh;
    int count;

    public void Begin() => count = 0;

    /// <summary>Two corners at each end, from the upper left round.</summary>
    public void Add(in Corner a, in Corner b, in Corner c, in Corner d)
    {
        if (count + 4 > corners.Length)
        {
            if (corners.Length * 2 > ushort.MaxValue + 1) return;
            Array.Resize(ref corners, corners.Length * 2);
            mesh?.Free();
            mesh = null;
        }
        (corners[count], corners[count + 1], corners[count + 2], corners[count + 3]) = (a, b, c, d);
        count += 4;
    }

    public void Draw()
    {
        if (count == 0) return;
        mesh ??= new(corners, [.. Enumerable.Range(0, corners.Length / 4).SelectMany(quad => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (ushort)(quad * 4 + corner)))], [(0, 0)], changes: true);
        mesh.Change(corners.AsSpan(0, count), count / 4 * 6);
        mesh.Draw(0);
    }
}
