namespace Forge.Building;

/// <summary>What stands on the side of the benches: the players' tunnel, and a dug-out to either side of it.</summary>
static class Touchside
{
    public const float TunnelHalfWidth = 2.3f;
    const float TunnelMouth = -35, TunnelEnd = -45, TunnelHeight = 2.9f, TunnelWall = 0.3f;
    const float DugoutFront = -34.9f, DugoutBack = -36.6f, DugoutHeight = 2.1f, DugoutHalfLength = 3.5f, DugoutMiddle = 9;
    const int SeatsInDugout = 9, RibsOfDugout = 4, PiecesOfCurve = 6;

    static readonly SKColor navy = new(52, 60, 116), coral = new(255, 112, 88), floor = new(50, 56, 84), light = new(255, 232, 196);
    static readonly SKColor frame = new(206, 212, 228), leather = new(70, 88, 160), glass = new(150, 190, 235, 58);
    static readonly float[] dugouts = [-DugoutMiddle, DugoutMiddle];

    /// <summary>The ground before each seat of both benches.</summary>
    public static IEnumerable<Vector3> Seats =>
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

    static void TunnelOutside(MeshBuilder shape)
    {
        const float Inner = TunnelHalfWidth - TunnelWall, Top = TunnelHeight + 0.5f, Trim = 0.12f, Front = TunnelMouth + 0.04f;
        shape.Box(new(TunnelEnd, 0, -TunnelHalfWidth), new(TunnelMouth, TunnelHeight, -Inner), navy);
        shape.Box(new(TunnelEnd, 0, Inner), new(TunnelMouth, TunnelHeight, TunnelHalfWidth), navy);
        shape.Box(new(TunnelEnd, TunnelHeight, -TunnelHalfWidth), new(TunnelMouth, Top, TunnelHalfWidth), navy);
        // The lower tier rises over the tunnel's far end.
        shape.Box(new(TunnelEnd, Top, -TunnelHalfWidth), new(TunnelEnd + 3.2f, Tier.Lower.Back.Height, TunnelHalfWidth), navy.Dimmed(0.6f));
        shape.Face(coral, new(Front, TunnelHeight, -Inner - Trim), Vector3.UnitZ * (Inner + Trim) * 2, Vector3.UnitY * Trim);
        foreach (var z in new[] { -Inner - Trim, Inner })
            shape.Face(coral, new(Front, 0, z), Vector3.UnitZ * Trim, Vector3.UnitY * TunnelHeight);
    }

    /// <summary>A carpet that runs out to the grass, and hoops of light that lead into the dark.</summary>
    static void TunnelInside(MeshBuilder shape)
    {
        const float Inner = TunnelHalfWidth - TunnelWall - 0.03f, Ceiling = TunnelHeight - 0.03f, CarpetEnd = -30.5f, HoopWidth = 0.1f;
        var across = Vector3.UnitZ * Inner * 2;
        var length = Vector3.UnitX * (TunnelMouth - TunnelEnd);
        shape.Face(floor, new(TunnelEnd, 0.015f, -Inner), across, Vector3.UnitX * (CarpetEnd - TunnelEnd));
        shape.Face(navy.Dimmed(0.35f), new(TunnelEnd, TunnelHeight, -Inner), across, length);
        shape.Face(navy.Dimmed(0.25f), new(TunnelEnd + 0.2f, 0, -Inner), across, Vector3.UnitY * TunnelHeight);
        for (var x = TunnelMouth - 1.2f; x > TunnelEnd; x -= 2)
        {
            shape.Face(light, new(x, Ceiling, -Inner), across, Vector3.UnitX * HoopWidth);
            foreach (var z in new[] { -Inner, Inner })
                shape.Face(light.Dimmed(0.85f), new(x, 0.3f, z), Vector3.UnitY * (Ceiling - 0.3f), Vector3.UnitX * HoopWidth);
        }
    }

    static void Dugout(MeshBuilder shape, float middle)
    {
        var (left, right) = (middle - DugoutHalfLength, middle + DugoutHalfLength);
        shape.Box(new(DugoutBack, 0, left), new(DugoutFront + 0.2f, 0.06f, right), floor);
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
