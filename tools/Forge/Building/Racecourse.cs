/*
 * Builds the scenery of the horse race as separate meshes, all in one space where the race runs
 * towards positive x and the track's middle is z = 0. The stand is not built here but described as
 * Bays, which lie on the positive z side and face the track; Masts picks some of them, and
 * Fittings puts a beam on each. Fittings also gathers rails, starting gate and finish arch in one
 * mesh. Shadow and Marker are small shapes around their own origin.
 */
namespace Forge.Building;

/// <summary>The straight of the horse race, along x: rails, starting gate, finish arch, a long grandstand and trees.</summary>
static class Racecourse
{
    /// <summary>Metres from the middle of the track.</summary>
    const float HalfWidth = 5.6f, BoardsAt = 10, StandAt = 21;
    /// <summary>Metres along it.</summary>
    const float From = -130, To = 270, GateAt = -15.9f, StandFrom = -110, BayWidth = 10;
    const float LaneWidth = 1.5f, RailHeight = 1.05f, PostEvery = 3, Horizon = 600;
    /// <summary>
    /// The stand covers 31 bays of 10 metres, from x = -110 to 200.
    /// </summary>
    const int BaysOfStand = 31, BaysForMast = 4;

    static readonly SKColor white = new(244, 242, 236), dark = new(26, 24, 40), green = new(30, 122, 96), gold = new(255, 204, 84);
    static readonly SKColor steel = new(96, 104, 148), leaves = new(44, 92, 70), bark = new(40, 30, 36);

    /// <summary>
    /// Both edges of a bay point straight along z, away from the track, so the bays keep their
    /// width towards the back instead of fanning out as in a corner of the Bowl.
    /// </summary>
    public static IReadOnlyList<Bay> Bays { get; } =
    [
        .. from bay in Enumerable.Range(0, BaysOfStand)
        let left = new Vector3(StandFrom + bay * BayWidth, 0, StandAt)
        select new Bay(Side.Touchline, left, Vector3.UnitZ, left + Vector3.UnitX * BayWidth, Vector3.UnitZ),
    ];

    /// <summary>
    /// Picks bays 1, 5, 9 and so on to 29, which leaves the first and the last bay without a mast.
    /// </summary>
    public static IEnumerable<Bay> Masts => Bays.Where((_, number) => number % BaysForMast == 1);

    public static MeshBuilder Ground() =>
        new MeshBuilder().Quad(new(-Horizon, 0, -Horizon), new(Horizon, 0, -Horizon), new(Horizon, 0, Horizon), new(-Horizon, 0, Horizon));

    public static MeshBuilder Adverts()
    {
        var shape = new MeshBuilder();
        Boards.Row(shape, new(From, BoardsAt), new(To, BoardsAt));
        return shape;
    }

    public static MeshBuilder Fittings()
    {
        var shape = new MeshBuilder();
        Rail(shape, -HalfWidth);
        Rail(shape, HalfWidth);
        StartingGate(shape);
        FinishArch(shape);
        foreach (var bay in Masts)
            shape.Beam(bay.At(0.5f, Tier.Upper.Front), bay.At(0.5f, Bowl.RoofEdge.Moved(back: 0.4f)), 0.45f, steel);
        return shape;
    }

    static void Rail(MeshBuilder shape, float z)
    {
        shape.Box(new(From, RailHeight - 0.11f, z - 0.06f), new(To, RailHeight, z + 0.06f), white);
        // The posts end 0.05 below the rail's top, inside the bar, which is 0.11 high. They stand
        // at -130, -127 and so on to 269.
        for (var x = From; x < To; x += PostEvery) shape.Beam(new(x, 0, z), new(x, RailHeight - 0.05f, z), 0.09f, white.Dimmed(0.85f));
    }

    /// <summary>Six stalls, open to the front.</summary>
    static void StartingGate(MeshBuilder shape)
    {
        const float Depth = 1.7f, Height = 3.1f, Half = LaneWidth * Caballo.InARace / 2;
        // There is one partition more than there are stalls: six horses make Half 4.5 and
        // partitions from -4.5 to 4.5. The last is reached only because steps of 1.5 add up
        // without rounding; a width such as 1.6 could lose it.
        for (var z = -Half; z <= Half; z += LaneWidth)
        {
            foreach (var x in new[] { GateAt - Depth, GateAt })
                shape.Box(new(x - 0.05f, 0, z - 0.05f), new(x + 0.05f, Height, z + 0.05f), white);
            shape.Box(new(GateAt - Depth, 0.75f, z - 0.07f), new(GateAt, 1.25f, z + 0.07f), green);
        }
        shape.Box(new(GateAt - Depth - 0.1f, Height, -Half - 0.3f), new(GateAt + 0.1f, Height + 0.6f, Half + 0.3f), green);
        shape.Box(new(GateAt - Depth - 0.15f, Height + 0.6f, -Half - 0.4f), new(GateAt + 0.15f, Height + 0.7f, Half + 0.4f), white);
        // Starting half a lane in puts each plate over the middle of a stall, at -3.75 first. It
        // lies 0.02 before the green beam.
        for (var z = LaneWidth / 2 - Half; z < Half; z += LaneWidth)
            shape.Face(gold, new(GateAt + 0.12f, Height + 0.2f, z - 0.35f), Vector3.UnitZ * 0.7f, Vector3.UnitY * 0.2f);
    }

    static void FinishArch(MeshBuilder shape)
    {
        const float Foot = HalfWidth + 0.4f, Height = 5.2f, Square = 0.5f, X = FinishJudge.Line;
        const int Rows = 3;
        foreach (var z in new[] { -Foot, Foot })
        {
            // Rings are added until the post passes the top of the chequered board at 6.7: ring 13
            // starts at 6.5 and ends at 7. The ball, centred at 7.2 with radius 0.26, dips into
            // that end and leaves no gap.
            for (var ring = 0; ring * Square < Height + Rows * Square; ring++)
                shape.Box(new(X - 0.09f, ring * Square, z - 0.09f), new(X + 0.09f, (ring + 1) * Square, z + 0.09f),
                    ring % 2 == 0 ? white : new(226, 44, 66));
            shape.Color = gold;
            shape.Ball(new(X, Height + (Rows + 1) * Square, z), 0.26f, sides: 10);
        }
        // The board is 24 squares wide, from post to post, and 3 high. The sum of row and column
        // alternates the colours in both directions.
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < 2 * Foot / Square; column++)
                shape.Face((row + column) % 2 == 0 ? white : dark, new(X, Height + row * Square, column * Square - Foot),
                    Vector3.UnitZ * Square, Vector3.UnitY * Square);
    }

    /// <summary>A wood behind the start, and a row on the inner side of the track.</summary>
    public static MeshBuilder Trees()
    {
        var (shape, scatter) = (new MeshBuilder(), new Scatter(5));
        for (var z = -110f; z < 30; z += 4.5f) Tree(shape, new(From - scatter.Between(0, 16), 0, z), scatter.Between(4, 7), ref scatter);
        for (var x = From; x < To; x += 9) Tree(shape, new(x, 0, -scatter.Between(24, 34)), scatter.Between(3, 4.6f), ref scatter);
        return shape;
    }

    /// <summary>
    /// The scatter comes by reference, so what is drawn here moves the caller's sequence on. One
    /// more draw per tree would change the trees that follow.
    /// </summary>
    static void Tree(MeshBuilder shape, Vector3 foot, float radius, ref Scatter scatter)
    {
        shape.Beam(foot, foot + Vector3.UnitY * radius, radius / 6, bark);
        for (var bough = 0; bough < 3; bough++)
        {
            // The boughs are balls that rise and shrink: for a radius of 4 they sit at heights
            // 3.6, 5 and 6.4, with sizes 3.4, 2.84 and 2.28.
            var middle = foot + radius * new Vector3(scatter.Between(-0.5f, 0.5f), 0.9f + bough * 0.35f, scatter.Between(-0.5f, 0.5f));
            var (size, light) = (radius * (0.85f - bough * 0.14f), scatter.Between(0.75f, 1));
            shape.Sheet(8, 4, (around, up) =>
            {
                var (sin, cos) = float.SinCosPi(2 * around);
                var way = new Vector3(cos * float.SinPi(up), -float.CosPi(up), sin * float.SinPi(up));
                // Light grows from 0.35 at the bottom of a ball to 1 at its top, as if from the
                // sky. The product must not exceed 1, since Dimmed casts to bytes.
                return new(middle + way * size, default, leaves.Dimmed(light * float.Lerp(0.35f, 1, up)));
            });
        }
    }

    /// <summary>The dark of the ground below a horse.</summary>
    public static MeshBuilder Shadow() => new MeshBuilder { Color = new(0, 0, 0, 150) }
        .Quad(new(-1.8f, 0.03f, -0.7f), new(1.8f, 0.03f, -0.7f), new(1.8f, 0.03f, 0.9f), new(-1.8f, 0.03f, 0.9f));

    /// <summary>A cut stone that points down.</summary>
    public static MeshBuilder Marker() => new MeshBuilder().Sheet(8, 2, (around, up) =>
    {
        // With two steps, up is only 0, 0.5 or 1: the tip at the origin, the widest ring at 0.55
        // and the closed top at 0.7.
        var (radius, height) = up == 0 ? (0, 0) : up < 1 ? (0.3f, 0.55f) : (0, 0.7f);
        var place = new Vector3(float.CosPi(2 * around) * radius, height, float.SinPi(2 * around) * radius);
        return new(place, default, up == 0 ? new(255, 140, 30) : up < 1 ? gold : white);
    });
}
