namespace Forge.Building;

/// <summary>What stands on the side of the benches: the players' tunnel, and a dug-out to either side of it.</summary>
static class Touchside
{
    public const float TunnelHalfWidth = 2.3f;
    const float TunnelMouth = -35, TunnelEnd = -45, TunnelHeight = 2.9f, TunnelWall = 0.3f, Fascia = 0.8f;
    const float DugoutFront = -34.9f, DugoutBack = -36.6f, DugoutHeight = 2.1f, DugoutHalfLength = 3.5f, DugoutMiddle = 9;
    const int SeatsInDugout = 9, RibsOfDugout = 4, PiecesOfCurve = 6, HoopsInTunnel = 5;
    const float DimmestInTunnel = 0.62f;

    static readonly SKColor navy = new(62, 72, 136), lining = new(98, 108, 176), floor = new(92, 100, 140);
    static readonly SKColor coral = new(255, 112, 88), light = new(255, 236, 206);
    static readonly SKColor frame = new(206, 212, 228), leather = new(70, 88, 160), glass = new(150, 190, 235, 58);
    static readonly float[] dugouts = [-DugoutMiddle, DugoutMiddle];

    /// <summary>The ground before each seat of both benches.</summary>
    static IEnumerable<Vector3> Seats =>
        from middle in dugouts
        from seat in Enumerable.Range(-SeatsInDugout / 2, SeatsInDugout)
        select new Vector3(DugoutBack + 0.95f, 0, middle + seat * DugoutHalfLength * 2 / SeatsInDugout);

    public static MeshBuilder Build()
    {
        var shape = new MeshBuilder();
        TunnelOutside(shape);
        TunnelInside(shape);
        foreach (var middle in dugouts) Dugout(shape, middle);
        foreach (var seat in Seats)
        {
            shape.Box(seat + new Vector3(-0.6f, 0.3f, -0.29f), seat + new Vector3(-0.1f, 0.48f, 0.29f), leather);
            shape.Box(seat + new Vector3(-0.72f, 0.3f, -0.27f), seat + new Vector3(-0.58f, 1.2f, 0.27f), leather);
        }
        return shape;
    }

    public static MeshBuilder Glass()
    {
        var shape = new MeshBuilder();
        foreach (var middle in dugouts)
            shape.Sheet(1, PiecesOfCurve, (along, up) => new(OnHood(middle + (along * 2 - 1) * DugoutHalfLength, up), default, glass));
        return shape;
    }

    /// <summary>The board over the tunnel's mouth. Its materials show the home team's shirt and name, and the visitors' shirt.</summary>
    public static MeshBuilder Sign()
    {
        const float Height = 0.58f, HalfLength = TunnelHalfWidth - 0.1f;
        var shape = new MeshBuilder();
        var corner = new Vector3(TunnelMouth + 0.04f, TunnelHeight + 0.16f, -HalfLength);
        foreach (var (slot, width) in new[] { Height, 2 * (HalfLength - Height), Height }.Index())
        {
            shape.Slot = slot;
            shape.Face(SKColors.Black, corner, Vector3.UnitZ * width, Vector3.UnitY * Height);
            corner.Z += width;
        }
        return shape;
    }

    static void TunnelOutside(MeshBuilder shape)
    {
        const float Inner = TunnelHalfWidth - TunnelWall, Top = TunnelHeight + Fascia, Trim = 0.12f, Front = TunnelMouth + 0.04f;
        shape.Box(new(TunnelEnd, 0, -TunnelHalfWidth), new(TunnelMouth, TunnelHeight, -Inner), navy);
        shape.Box(new(TunnelEnd, 0, Inner), new(TunnelMouth, TunnelHeight, TunnelHalfWidth), navy);
        shape.Box(new(TunnelEnd, TunnelHeight, -TunnelHalfWidth), new(TunnelMouth, Top, TunnelHalfWidth), navy);
        // The lower tier rises over the tunnel's far end.
        shape.Box(new(TunnelEnd - 0.4f, Top, -TunnelHalfWidth), new(TunnelEnd + 3.2f, Tier.Lower.Back.Height, TunnelHalfWidth), navy);
        shape.Face(coral, new(Front, TunnelHeight, -Inner - Trim), Vector3.UnitZ * (Inner + Trim) * 2, Vector3.UnitY * Trim);
        foreach (var z in new[] { -Inner - Trim, Inner })
            shape.Face(coral, new(Front, 0, z), Vector3.UnitZ * Trim, Vector3.UnitY * TunnelHeight);
    }

    /// <summary>A carpet that runs out to the grass, and hoops of light that shine on walls and floor.</summary>
    static void TunnelInside(MeshBuilder shape)
    {
        const float Inner = TunnelHalfWidth - TunnelWall - 0.04f, Ceiling = TunnelHeight - 0.04f, Carpet = 0.012f, CarpetEnd = -30.5f;
        Vector3[] outline = [new(0, Carpet, -Inner), new(0, Ceiling, -Inner), new(0, Ceiling, Inner), new(0, Carpet, Inner)];
        Lining(shape, outline[^1], outline[0], floor);
        foreach (var (from, to) in outline.Zip(outline.Skip(1)))
        {
            Lining(shape, from, to, lining);
            Hoops(shape, from, to);
        }
        var width = Vector3.UnitZ * Inner * 2;
        shape.Face(lining.Dimmed(0.4f), outline[0] with { X = TunnelEnd + 0.2f }, width, Vector3.UnitY * Ceiling);
        shape.Face(floor.Dimmed(DimmestInTunnel), outline[0] with { X = TunnelMouth }, width, Vector3.UnitX * (CarpetEnd - TunnelMouth));
    }

    /// <summary>One wall from end to end: bright at each hoop, dim between them.</summary>
    static void Lining(MeshBuilder shape, Vector3 from, Vector3 to, SKColor color) =>
        shape.Sheet(HoopsInTunnel * 2, 1, (along, across) =>
        {
            var nearHoop = MathF.Abs(float.SinPi(along * HoopsInTunnel));
            var place = Vector3.Lerp(from, to, across) with { X = float.Lerp(TunnelMouth, TunnelEnd, along) };
            return new(place, default, color.Dimmed(float.Lerp(DimmestInTunnel, 1, nearHoop)));
        });

    static void Hoops(MeshBuilder shape, Vector3 start, Vector3 end)
    {
        for (var hoop = 0.5f; hoop < HoopsInTunnel; hoop++)
        {
            var x = float.Lerp(TunnelMouth, TunnelEnd, hoop / HoopsInTunnel);
            shape.Beam(start with { X = x }, end with { X = x }, 0.08f, light);
        }
    }

    static void Dugout(MeshBuilder shape, float middle)
    {
        var (left, right) = (middle - DugoutHalfLength, middle + DugoutHalfLength);
        shape.Box(new(DugoutBack, 0, left), new(DugoutFront + 0.2f, 0.06f, right), floor.Dimmed(0.6f));
        shape.Box(new(DugoutBack - 0.1f, 0, left), new(DugoutBack, 1, right), navy);
        shape.Beam(OnHood(left, 1), OnHood(right, 1), 0.12f, frame);
        for (var rib = 0f; rib < RibsOfDugout; rib++)
        {
            var z = float.Lerp(left, right, rib / (RibsOfDugout - 1));
            for (var piece = 0f; piece < PiecesOfCurve; piece++)
                shape.Beam(OnHood(z, piece / PiecesOfCurve), OnHood(z, (piece + 1) / PiecesOfCurve), 0.07f, frame);
        }
        foreach (var z in new[] { left, right }) shape.Beam(new(DugoutFront, 0, z), OnHood(z, 1), 0.07f, frame);
    }

    /// <summary>The hood rises from the low back wall and bends forward over the seats.</summary>
    static Vector3 OnHood(float z, float share)
    {
        var (sin, cos) = float.SinCosPi(share / 2);
        return new(float.Lerp(DugoutFront, DugoutBack, cos), float.Lerp(1, DugoutHeight, sin), z);
    }
}
