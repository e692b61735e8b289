namespace Forge.Building;

/// <summary>The lit boards around the pitch. The game's own adverts and those of the sponsors stand side by side.</summary>
static class Boards
{
    /// <summary>In the order of the model's materials.</summary>
    enum Surface { Casing, Adverts, Sponsors }

    const float HalfWidth = 33, HalfLength = 50, CutCorner = 5, BenchGap = 17;
    const float PanelWidth = 7, Height = 0.98f, Foot = 0.06f, Thickness = 0.3f;
    /// <summary>
    /// One panel in so many is the game's own animated advert. With 3, those behind the attacked goal are all calm sponsors.
    /// </summary>
    const int AdvertEvery = 3;

    static readonly SKColor casing = new(30, 33, 52);

    /// <summary>Clockwise, from one side of the benches to the other.</summary>
    static readonly Vector2[] corners =
    [
        new(-HalfWidth, BenchGap), new(-HalfWidth, HalfLength - CutCorner), new(CutCorner - HalfWidth, HalfLength),
        new(HalfWidth - CutCorner, HalfLength), new(HalfWidth, HalfLength - CutCorner), new(HalfWidth, CutCorner - HalfLength),
        new(HalfWidth - CutCorner, -HalfLength), new(CutCorner - HalfWidth, -HalfLength), new(-HalfWidth, CutCorner - HalfLength),
        new(-HalfWidth, -BenchGap),
    ];

    /// <summary>The row behind the attacked goal is a shape of its own, which can be taken out of a goalkeeper's view.</summary>
    public static (MeshBuilder Around, MeshBuilder BehindGoal) Build()
    {
        var (around, behindGoal) = (new MeshBuilder(), new MeshBuilder());
        var number = 0;
        foreach (var (from, to) in corners.Zip(corners.Skip(1)))
            number += Row(from.Y + to.Y == HalfLength * 2 ? behindGoal : around, from, to, number);
        return (around, behindGoal);
    }

    /// <summary>A straight row between two places on the ground. Returns how many panels it has.</summary>
    public static int Row(MeshBuilder shape, Vector2 from, Vector2 to, int firstNumber = 0)
    {
        var start = new Vector3(from.X, 0, from.Y);
        var way = new Vector3(to.X, 0, to.Y) - start;
        var panels = (int)MathF.Round(way.Length() / PanelWidth);
        Casing(shape, start, way);
        for (var panel = 0; panel < panels; panel++) Panel(shape, start + way * panel / panels, way / panels, firstNumber + panel);
        return panels;
    }

    /// <summary>Red tells the shader how many sponsors ahead of the first panel this one is.</summary>
    static void Panel(MeshBuilder shape, Vector3 left, Vector3 width, int number)
    {
        var isAdvert = number % AdvertEvery == 1;
        shape.Slot = (int)(isAdvert ? Surface.Adverts : Surface.Sponsors);
        var ahead = (byte)(isAdvert ? 0 : number - (number + 1) / AdvertEvery);
        shape.Face(new(ahead, 0, 0), left with { Y = Foot }, width, Vector3.UnitY * (Height - Foot));
    }

    static void Casing(MeshBuilder shape, Vector3 start, Vector3 way)
    {
        var back = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY)) * Thickness;
        shape.Slot = (int)Surface.Casing;
        shape.Face(casing.Dimmed(0.4f), start, way, Vector3.UnitY * Foot);
        shape.Face(casing, start with { Y = Height }, way, back);
        shape.Face(casing.Dimmed(0.7f), start + back * 2, way, Vector3.UnitY * Height - back);
        foreach (var end in new[] { start, start + way })
            shape.Sheet(1, 1, (across, up) => new(end + back * across * (2 - up) + Vector3.UnitY * Height * up, default, casing));
    }
}
