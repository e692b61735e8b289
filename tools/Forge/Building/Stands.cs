namespace Forge.Building;

/// <summary>
/// The building: front wall, two tiers with a row of boxes between them, and the roof. Bay by bay, from the front to the back.
/// </summary>
static class Stands
{
    /// <summary>In the order of the model's materials.</summary>
    enum Surface { Concrete, Seats, Steps, Boxes, Ribbon }

    const float BoxWidth = 3.3f, RibbonHeight = 0.9f, ArrowWidth = 1.1f, RoofThickness = 0.9f;

    static readonly SKColor wall = new(44, 50, 92), coping = new(112, 120, 158), shade = new(9, 10, 26), steel = new(96, 104, 148);
    static readonly SKColor ceiling = new(46, 50, 92), roofing = new(84, 90, 132), warm = new(255, 190, 128), concourse = new(120, 78, 70);
    static readonly Section roofBack = Tier.Upper.Back.Moved(back: 0.6f, up: 3.2f);

    /// <summary>The lower edge of the upper tier's front, where banners hang.</summary>
    public static Section Balcony { get; } = Tier.Upper.Front.Moved(back: -0.3f, up: -1);

    public static MeshBuilder Build()
    {
        var shape = new MeshBuilder();
        foreach (var bay in Bowl.Bays)
        {
            FrontWall(shape, bay);
            Seats(shape, bay, Tier.Lower);
            Boxes(shape, bay);
            Seats(shape, bay, Tier.Upper);
            BackWall(shape, bay);
            Roof(shape, bay);
        }
        return shape;
    }

    /// <summary>A grandstand in the open: the lower tier and its boxes under a striped awning.</summary>
    public static MeshBuilder Low(IReadOnlyList<Bay> bays)
    {
        var shape = new MeshBuilder();
        foreach (var bay in bays)
        {
            FrontWall(shape, bay);
            Seats(shape, bay, Tier.Lower);
            Boxes(shape, bay);
            Awning(shape, bay);
        }
        return shape;
    }

    static void Awning(MeshBuilder shape, Bay bay)
    {
        const float Stripes = 8;
        var (hem, ridge) = (Balcony.Moved(back: -2.2f, up: 1.7f), Balcony.Moved(back: 2, up: 3.6f));
        shape.Slot = (int)Surface.Concrete;
        for (var stripe = 0; stripe < Stripes; stripe++)
        {
            var cloth = stripe % 2 == 0 ? new SKColor(196, 44, 70) : new(226, 214, 214);
            var (from, to) = (stripe / Stripes, (stripe + 1) / Stripes);
            shape.Band(bay, new(hem, cloth.Dimmed(0.7f)), new(ridge, cloth.Dimmed(0.35f)), from: from, to: to);
            shape.Band(bay, new(hem.Moved(up: -0.6f), cloth), new(hem, cloth.Dimmed(0.85f)), from: from, to: to);
        }
        shape.Band(bay, new(Tier.Upper.Front, shade), new(ridge, shade));
    }

    /// <summary>The parts of a bay's width that the tunnel leaves, as shares from its left.</summary>
    static (float From, float To)[] BesideTunnel(Bay bay)
    {
        if (!bay.HasTunnel) return [(0, 1)];
        var half = Touchside.TunnelHalfWidth / bay.WidthAt(default);
        return [(0, 0.5f - half), (0.5f + half, 1)];
    }

    static void FrontWall(MeshBuilder shape, Bay bay)
    {
        var top = new Section(0, Bowl.WallHeight);
        var rail = top.Moved(up: -0.09f);
        shape.Slot = (int)Surface.Concrete;
        foreach (var (from, to) in BesideTunnel(bay))
        {
            shape.Band(bay, new(default, wall.Dimmed(0.45f)), new(rail, wall), from: from, to: to);
            shape.Band(bay, new(rail, coping), new(top, coping), from: from, to: to);
            shape.Band(bay, new(top, coping), new(top.Moved(back: 0.2f), coping), from: from, to: to);
            shape.Band(bay, new(top.Moved(back: 0.2f), shade), new(Tier.Lower.Front, shade), from: from, to: to);
        }
    }

    static void Seats(MeshBuilder shape, Bay bay, Tier tier)
    {
        var front = new Rim(tier.Front, SKColors.White.Dimmed(tier.FrontLight));
        var back = new Rim(tier.Back, SKColors.White.Dimmed(tier.BackLight));
        var seats = MathF.Round(bay.WidthAt(tier.Row(tier.Rows / 2f)) / Tier.SeatWidth);
        shape.Slot = (int)Surface.Seats;
        foreach (var (from, to) in tier == Tier.Lower ? BesideTunnel(bay) : [(0, 1)])
            shape.Band(bay, front, back, new(seats * (to - from), tier.Rows), from, to);
        shape.Slot = (int)Surface.Steps;
        HalfAisle(shape, bay, front, back, tier.Rows, edge: 0);
        HalfAisle(shape, bay, front, back, tier.Rows, edge: 1);
    }

    /// <summary>An aisle belongs half to the bay on either side of it.</summary>
    static void HalfAisle(MeshBuilder shape, Bay bay, Rim front, Rim back, int rows, float edge) =>
        shape.Sheet(1, 1, (across, up) =>
        {
            var rim = up == 0 ? front : back;
            var share = MathF.Abs(edge - across * Tier.AisleWidth / 2 / bay.WidthAt(rim.Section));
            return new(bay.At(share, rim.Section.Moved(up: 0.08f)), new(across, (1 - up) * rows * 2), rim.Color);
        });

    /// <summary>The lit windows behind the lower tier, and the balcony over them with its ribbon of light.</summary>
    static void Boxes(MeshBuilder shape, Bay bay)
    {
        var floor = Tier.Lower.Back;
        var lintel = floor with { Height = Balcony.Height };
        var ribbonTop = Balcony.Moved(up: RibbonHeight);
        var parapet = ribbonTop.Moved(up: 0.55f);
        shape.Slot = (int)Surface.Boxes;
        var windows = MathF.Round(bay.WidthAt(floor) / BoxWidth) / StandArt.BoxesInPicture;
        shape.Band(bay, new(floor, SKColors.White), new(lintel, SKColors.White), new(windows, 1));
        shape.Slot = (int)Surface.Ribbon;
        var arrows = MathF.Round(bay.WidthAt(Balcony) / ArrowWidth);
        shape.Band(bay, new(Balcony, SKColors.White), new(ribbonTop, SKColors.White), new(arrows, 1));
        shape.Slot = (int)Surface.Concrete;
        shape.Band(bay, new(lintel, concourse), new(Balcony, shade));
        shape.Band(bay, new(ribbonTop, wall.Dimmed(0.6f)), new(parapet, wall));
        shape.Band(bay, new(parapet, coping), new(Tier.Upper.Front, shade));
    }

    static void BackWall(MeshBuilder shape, Bay bay)
    {
        var sill = Tier.Upper.Back.Moved(up: 1.5f);
        var eaves = roofBack.Moved(up: RoofThickness);
        var street = new Section(roofBack.Back - 2, 0);
        shape.Slot = (int)Surface.Concrete;
        shape.Band(bay, new(Tier.Upper.Back, shade), new(sill, shade));
        shape.Band(bay, new(sill, concourse), new(roofBack, shade));
        shape.Band(bay, new(eaves.Moved(up: -6), ceiling), new(eaves, shade));
        shape.Band(bay, new(street, concourse), new(eaves.Moved(up: -6), ceiling));
    }

    static void Roof(MeshBuilder shape, Bay bay)
    {
        var edge = Bowl.RoofEdge;
        var lip = edge.Moved(up: 0.16f);
        var top = edge.Moved(up: RoofThickness);
        var eaves = roofBack.Moved(up: RoofThickness);
        shape.Slot = (int)Surface.Concrete;
        shape.Band(bay, new(roofBack, shade), new(edge, ceiling));
        shape.Band(bay, new(edge, warm), new(lip, warm));
        shape.Band(bay, new(lip, wall), new(top, wall.Dimmed(0.7f)));
        shape.Band(bay, new(top, roofing), new(eaves, roofing.Dimmed(0.55f)));
        shape.Beam(bay.At(0, top), bay.At(0, eaves), 0.4f, coping);
        Truss(shape, bay);
    }

    /// <summary>The lattice that carries the roof, at a bay's left edge.</summary>
    static void Truss(MeshBuilder shape, Bay bay)
    {
        const int Struts = 7;
        var foot = roofBack.Moved(back: -0.7f, up: -2.4f);
        shape.Beam(bay.At(0, foot), bay.At(0, Bowl.RoofEdge), 0.3f, steel);
        for (var strut = 0; strut < Struts; strut++)
            shape.Beam(Joint(strut), Joint(strut + 1), 0.16f, steel.Dimmed(0.8f));

        Vector3 Joint(int joint) => bay.At(0, (joint % 2 == 0 ? foot : roofBack).Towards(Bowl.RoofEdge, joint / (Struts + 2f)));
    }
}
