namespace Forge.Sculpting;

/// <summary>A field measured at the corners of small cells, and the surface that runs through them.</summary>
sealed class Grid
{
    /// <summary>Fields tell distances only roughly: a step along a row trusts this share of the distance.</summary>
    const float Trust = 0.3f;

    readonly Vector3 min;
    readonly float cell;
    readonly int columns, rows, layers;
    readonly float[] values;
    readonly int[] pointAt;

    public Grid(Shape shape, Vector3 min, Vector3 max, float cell)
    {
        this.min = min;
        this.cell = cell;
        var size = (max - min) / cell;
        columns = (int)size.X + 2;
        rows = (int)size.Y + 2;
        layers = (int)size.Z + 2;
        values = new float[columns * rows * layers];
        pointAt = new int[values.Length];
        for (var z = 0; z < layers; z++)
            for (var y = 0; y < rows; y++)
                MeasureRow(shape, y, z);
    }

    /// <summary>Far from the surface only the sign matters, so one answer serves for several corners.</summary>
    void MeasureRow(Shape shape, int y, int z)
    {
        for (var x = 0; x < columns;)
        {
            var distance = shape(min + new Vector3(x, y, z) * cell);
            var served = Math.Clamp((int)(MathF.Abs(distance) * Trust / cell), 1, columns - x);
            values.AsSpan(At(x, y, z), served).Fill(distance);
            x += served;
        }
    }

    int At(int x, int y, int z) => x + columns * (y + rows * z);

    public void Fill(Sculpture into)
    {
        ForCells(first: 0, (x, y, z) => AddPoint(into, x, y, z));
        ForCells(first: 1, (x, y, z) => AddFaces(into, x, y, z));
    }

    void ForCells(int first, Action<int, int, int> visit)
    {
        for (var z = first; z < layers - 1; z++)
            for (var y = first; y < rows - 1; y++)
                for (var x = first; x < columns - 1; x++)
                    visit(x, y, z);
    }

    /// <summary>In the middle of where the surface crosses the cell's twelve edges. A corner's three bits are its x, y and z.</summary>
    void AddPoint(Sculpture into, int x, int y, int z)
    {
        var cornersInside = 0;
        for (var corner = 0; corner < 8; corner++) cornersInside += ValueAt(corner) < 0 ? 1 : 0;
        if (cornersInside is 0 or 8) return;

        var sum = Vector3.Zero;
        var crossings = 0;
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis <<= 1)
            {
                var here = ValueAt(corner);
                var there = ValueAt(corner | axis);
                if (here < 0 == there < 0) continue;
                sum += Vector3.Lerp(Offset(corner), Offset(corner | axis), here / (here - there));
                crossings++;
            }
        pointAt[At(x, y, z)] = into.Add(min + (new Vector3(x, y, z) + sum / crossings) * cell);

        float ValueAt(int corner) => values[At(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2))];
        static Vector3 Offset(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);
    }

    /// <summary>Where an edge between two corners is crossed, the four cells around it share a face.</summary>
    void AddFaces(Sculpture into, int x, int y, int z)
    {
        var here = At(x, y, z);
        var inside = values[here] < 0;
        Face(At(x + 1, y, z), At(x, y - 1, z - 1), At(x, y, z - 1), At(x, y - 1, z));
        Face(At(x, y + 1, z), At(x - 1, y, z - 1), At(x - 1, y, z), At(x, y, z - 1));
        Face(At(x, y, z + 1), At(x - 1, y - 1, z), At(x, y - 1, z), At(x - 1, y, z));

        void Face(int next, int opposite, int before, int after)
        {
            if (inside == values[next] < 0) return;
            if (inside) into.AddQuad(pointAt[opposite], pointAt[after], pointAt[here], pointAt[before]);
            else into.AddQuad(pointAt[opposite], pointAt[before], pointAt[here], pointAt[after]);
        }
    }
}
