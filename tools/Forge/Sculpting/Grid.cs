namespace Forge.Sculpting;

/// <summary>A field measured at the corners of small cells, and the surface that runs through them.</summary>
sealed class Grid
{
    readonly Vector3 min;
    readonly float cell;
    readonly int nx, ny, nz;
    readonly float[] values;
    readonly int[] pointAt;

    public Grid(Func<Vector3, float> field, Vector3 min, Vector3 max, float cell)
    {
        (this.min, this.cell) = (min, cell);
        var size = (max - min) / cell;
        (nx, ny, nz) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        (values, pointAt) = (new float[nx * ny * nz], new int[nx * ny * nz]);
        Parallel.For(0, nz, z => { for (var y = 0; y < ny; y++) for (var x = 0; x < nx; x++) values[At(x, y, z)] = field(min + new Vector3(x, y, z) * cell); });
    }

    int At(int x, int y, int z) => x + nx * (y + ny * z);

    public void Fill(Sculpture into)
    {
        for (var z = 0; z < nz - 1; z++) for (var y = 0; y < ny - 1; y++) for (var x = 0; x < nx - 1; x++) AddPoint(into, x, y, z);
        for (var z = 1; z < nz - 1; z++) for (var y = 1; y < ny - 1; y++) for (var x = 1; x < nx - 1; x++) AddFaces(into, x, y, z);
    }

    /// <summary>In the middle of where the surface crosses the cell's twelve edges.</summary>
    void AddPoint(Sculpture into, int x, int y, int z)
    {
        var (sum, crossings) = (Vector3.Zero, 0);
        for (var a = 0; a < 8; a++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                if ((a & axis) != 0) continue;
                var b = a | axis;
                float va = values[At(x + (a & 1), y + (a >> 1 & 1), z + (a >> 2))], vb = values[At(x + (b & 1), y + (b >> 1 & 1), z + (b >> 2))];
                if (va < 0 == vb < 0) continue;
                sum += Vector3.Lerp(new(a & 1, a >> 1 & 1, a >> 2), new(b & 1, b >> 1 & 1, b >> 2), va / (va - vb));
                crossings++;
            }
        if (crossings > 0) pointAt[At(x, y, z)] = into.Add(min + (new Vector3(x, y, z) + sum / crossings) * cell);
    }

    /// <summary>Where an edge between two corners is crossed, the four cells around it share a face.</summary>
    void AddFaces(Sculpture into, int x, int y, int z)
    {
        var inside = values[At(x, y, z)] < 0;
        Face(values[At(x + 1, y, z)], pointAt[At(x, y - 1, z - 1)], pointAt[At(x, y, z - 1)], pointAt[At(x, y, z)], pointAt[At(x, y - 1, z)]);
        Face(values[At(x, y + 1, z)], pointAt[At(x - 1, y, z - 1)], pointAt[At(x - 1, y, z)], pointAt[At(x, y, z)], pointAt[At(x, y, z - 1)]);
        Face(values[At(x, y, z + 1)], pointAt[At(x - 1, y - 1, z)], pointAt[At(x, y - 1, z)], pointAt[At(x, y, z)], pointAt[At(x - 1, y, z)]);

        void Face(float next, int a, int b, int c, int d)
        {
            if (inside == next < 0) return;
            into.Triangles.AddRange(inside ? [a, c, b, a, d, c] : [a, b, c, a, c, d]);
        }
    }
}
