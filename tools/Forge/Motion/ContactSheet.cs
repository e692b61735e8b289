namespace Forge.Motion;

/// <summary>Rows of snapshots in one picture, drawn without a window. The grass is chequered, so that a sliding foot shows.</summary>
sealed class ContactSheet(int height) : IDisposable
{
    /// <summary>Metres that a picture shows from top to bottom, and from the camera to the body.</summary>
    const float Shown = 2.35f, Distance = 7;
    const float Square = .5f, BallRadius = .11f;
    const float CameraPitch = 13;

    static readonly SKColor grass = new(0xFF4E8046), lightGrass = new(0xFF5A9050), shadow = new(0xFF36602F);

    readonly Dummy dummy = new();
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKFont font = new(SKTypeface.Default, 13);
    readonly int width = height * 4 / 5;

    Vector3 centre;
    Quaternion toCamera;

    public byte[] Draw(IReadOnlyList<IReadOnlyList<Snapshot>> rows)
    {
        using var surface = SKSurface.Create(new SKImageInfo(rows.Max(row => row.Count) * width, rows.Count * height));
        var canvas = surface.Canvas;
        canvas.Clear(grass);
        foreach (var layer in new Action<SKCanvas, Snapshot>[] { DrawGrass, DrawBody })
            foreach (var (row, snapshots) in rows.Index())
                foreach (var (column, snapshot) in snapshots.Index())
                {
                    canvas.SetMatrix(SKMatrix.CreateTranslation(column * width, row * height));
                    AimAt(snapshot);
                    layer(canvas, snapshot);
                }
        using var picture = surface.Snapshot().Encode();
        return picture.ToArray();
    }

    void AimAt(Snapshot snapshot)
    {
        var hips = snapshot.Bones[(int)Bone.Hips].Translation;
        centre = hips with { Y = Math.Max(1, hips.Y) };
        toCamera = Quaternion.Inverse(Turn.Degrees(CameraPitch, snapshot.ViewFrom + 180, 0));
    }

    /// <summary>Pixels of the picture, and the depth.</summary>
    Vector3 Project(Vector3 point)
    {
        var seen = Vector3.Transform(point - centre, toCamera);
        var scale = height / Shown * Distance / (Distance + seen.Z);
        return new(width / 2f + seen.X * scale, height / 2f - seen.Y * scale, seen.Z);
    }

    void DrawGrass(SKCanvas canvas, Snapshot snapshot)
    {
        const int Around = 3;
        canvas.Save();
        canvas.ClipRect(new(1, 0, width - 1, height));
        var middleX = (int)MathF.Round(centre.X / Square);
        var middleZ = (int)MathF.Round(centre.Z / Square);
        for (var x = middleX - Around; x < middleX + Around; x++)
            for (var z = middleZ - Around; z < middleZ + Around; z++)
                if ((x + z) % 2 == 0) DrawSquare(canvas, new Vector3(x, 0, z) * Square);
        canvas.Restore();
    }

    void DrawSquare(SKCanvas canvas, Vector3 corner)
    {
        Vector3[] corners = [new(0, 0, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1)];
        var points = corners.Select(unit => Flat(Project(corner + unit * Square))).ToArray();
        paint.Color = SKColors.White;
        canvas.DrawVertices(SKVertexMode.TriangleFan, points, [.. points.Select(_ => lightGrass)], paint);
    }

    void DrawBody(SKCanvas canvas, Snapshot snapshot)
    {
        var light = Vector3.Transform(Vector3.Normalize(new(-.4f, .6f, -.7f)), Quaternion.Inverse(toCamera));
        var (points, colors) = dummy.Bend(snapshot.Bones, light);
        DrawTriangles(canvas, [.. points.Select(point => Project(point with { Y = 0 }))], [.. colors.Select(_ => shadow)]);
        var ballIsBehind = snapshot.Ball is { } ball && Project(ball).Z > BallRadius;
        if (ballIsBehind) DrawBall(canvas, snapshot.Ball);
        DrawTriangles(canvas, [.. points.Select(Project)], colors);
        if (!ballIsBehind) DrawBall(canvas, snapshot.Ball);
        paint.Color = SKColors.White;
        canvas.DrawText(snapshot.Caption, 3, 13, SKTextAlign.Left, font, paint);
    }

    /// <summary>The far ones first.</summary>
    void DrawTriangles(SKCanvas canvas, Vector3[] points, SKColor[] colors)
    {
        var corners = dummy.Triangles
            .OrderByDescending(triangle => triangle.Sum(corner => points[corner].Z))
            .SelectMany(triangle => triangle)
            .ToArray();
        var places = corners.Select(corner => Flat(points[corner])).ToArray();
        paint.Color = SKColors.White;
        canvas.DrawVertices(SKVertexMode.Triangles, places, [.. corners.Select(corner => colors[corner])], paint);
    }

    void DrawBall(SKCanvas canvas, Vector3? place)
    {
        if (place is not { } ball) return;
        paint.Color = SKColors.Gold;
        canvas.DrawCircle(Flat(Project(ball)), BallRadius * height / Shown, paint);
    }

    static SKPoint Flat(Vector3 point) => new(point.X, point.Y);

    public void Dispose()
    {
        paint.Dispose();
        font.Dispose();
    }
}
