namespace Desktop.Space;

/// <summary>Draws lines and trails: ribbons that turn their broad side to the camera.</summary>
sealed class LineDrawer(Ribbons ribbons) : Drawer<Line>
{
    protected override (Vector3 Middle, float Radius) Around(Line thing)
    {
        if (thing.Points.Count < 2) return default;
        var extent = new Extent();
        foreach (var point in thing.Points) extent.Add(point);
        return (Vector3.Transform(extent.Middle, PlaceOf(thing)), extent.Radius + thing.StartWidth + thing.EndWidth);
    }

    protected override void Draw(Line thing, Pass pass)
    {
        var count = thing.Points.Count + (thing.IsClosed ? 1 : 0);
        var place = PlaceOf(thing);
        ribbons.Begin();
        var before = Edge(0);
        for (var i = 1; i < count; i++)
        {
            var next = Edge(i);
            ribbons.Add(before.Left, next.Left, next.Right, before.Right);
            before = next;
        }
        ribbons.Draw(pass, thing.Material);

        Vector3 Point(int index) => Vector3.Transform(PointOf(thing, index), place);

        (Corner Left, Corner Right) Edge(int index)
        {
            var here = Point(index);
            var part = index / (count - 1f);
            var across = Vector3.Cross(Point(index + 1) - Point(index - 1), here - pass.Eye);
            var halfWidth = float.Lerp(thing.StartWidth, thing.EndWidth, part) / 2;
            var side = across.LengthSquared() < 1e-12f ? default : Vector3.Normalize(across) * halfWidth;
            var color = Corner.Pack(Engine.Interface.Tone.Mix(thing.StartColor, thing.EndColor, part));
            var left = new Corner { Point = here - side, Spot = new(part, 0), Color = color };
            return (left, left with { Point = here + side, Spot = new(part, 1) });
        }
    }

    static Matrix4x4 PlaceOf(Line line) => line.IsLocal ? line.Object.DrawnPlace : Matrix4x4.Identity;

    /// <summary>Beyond its ends a closed line goes round, and an open one stays where it is.</summary>
    static Vector3 PointOf(Line line, int index)
    {
        var count = line.Points.Count;
        return line.Points[line.IsClosed ? (index + count) % count : Math.Clamp(index, 0, count - 1)];
    }
}
