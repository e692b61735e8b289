namespace Desktop.Space;

/// <summary>Draws lines and trails: ribbons that turn their broad side to the camera.</summary>
sealed class LineDrawer(Ribbons ribbons) : Drawer<Line>
{
    protected override (Vector3 Middle, float Radius) Around(Line thing)
    {
        if (thing.Points.Count < 2) return default;
        var (low, high) = (thing.Points[0], thing.Points[0]);
        foreach (var point in thing.Points) (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        var middle = (low + high) / 2;
        return (thing.IsLocal ? Vector3.Transform(middle, thing.Object.DrawnPlace) : middle, Vector3.Distance(low, high) / 2 + thing.StartWidth + thing.EndWidth);
    }

    protected override void Draw(Line thing, Pass pass)
    {
        var count = thing.Points.Count + (thing.IsClosed ? 1 : 0);
        if (count < 2) return;
        var place = thing.IsLocal ? thing.Object.DrawnPlace : Matrix4x4.Identity;
        ribbons.Begin();
        var (left, right) = Edge(0);
        for (var i = 1; i < count; i++)
        {
            var (nextLeft, nextRight) = Edge(i);
            ribbons.Add(left, nextLeft, nextRight, right);
            (left, right) = (nextLeft, nextRight);
        }
        CardShader.Set(pass.Wear(thing.Material, isSkinned: false).Place, Matrix4x4.Identity);
        ribbons.Draw();

        Vector3 Point(int i) => Vector3.Transform(thing.Points[thing.IsClosed ? (i + thing.Points.Count) % thing.Points.Count : Math.Clamp(i, 0, thing.Points.Count - 1)], place);

        (Corner, Corner) Edge(int i)
        {
            var (here, part) = (Point(i), i / (count - 1f));
            var side = Vector3.Cross(Point(i + 1) - Point(i - 1), here - pass.Eye);
            side = side.LengthSquared() < 1e-12f ? default : Vector3.Normalize(side) * float.Lerp(thing.StartWidth, thing.EndWidth, part) / 2;
            var color = Corner.Pack(Mix(thing.StartColor, thing.EndColor, part));
            return (new() { Point = here - side, Spot = new(part, 0), Color = color }, new() { Point = here + side, Spot = new(part, 1), Color = color });
        }
    }

    static SKColor Mix(SKColor a, SKColor b, float part)
    {
        return new(Between(a.Red, b.Red), Between(a.Green, b.Green), Between(a.Blue, b.Blue), Between(a.Alpha, b.Alpha));
        byte Between(byte from, byte to) => (byte)MathF.Round(from + (to - from) * part);
    }
}
