using static System.MathF;
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>Hair and beards are the head's own shape, thickened where hair grows. Short sides are only painted, by skin.frag.</summary>
/// <remarks>A style is its thickness in metres at a point, and how it is combed: a number that stays the same along a strand.</remarks>
static class Barber
{
    static readonly int[] hairTriangles = [4200, 640, 170, 56], beardTriangles = [1400, 240, 64, 24];

    public static IReadOnlyDictionary<string, Piece> Styles { get; } = new Dictionary<string, Piece>
    {
        ["Pelo01"] = Hair(Part.Curls, Fade, _ => 0),
        ["Pelo02"] = Hair(Part.Hair, Crop, Forwards),
        ["Pelo03"] = Hair(Part.Hair, Quiff, Backwards),
        ["Pelo04"] = Hair(Part.Hair, SideParting, Sideways),
        ["Pelo05"] = Hair(Part.Curls, Afro, _ => 0),
        ["Pelo06"] = Hair(Part.Hair, Mohawk, Backwards),
        ["Pelo07"] = Hair(Part.Hair, Mane, Downwards),
        ["Pelo08"] = Hair(Part.Hair, Bun, ToBun),
        ["Barba01"] = Beard(p => Min(.0032f, Head.InsideBeard(p) * .4f - .0022f)),
        ["Barba02"] = Beard(FullBeard),
        ["Bigote01"] = Beard(Moustache),
        ["Bigote02"] = Beard(p => Max(Moustache(p), Goatee(p))),
    };

    static Piece Hair(Part part, Shape shape, Func<Vector3, float> combing) =>
        new(part, shape, new(-.13f, 1.52f, -.18f), new(.13f, 1.88f, .15f), .0032f, hairTriangles)
        {
            Keep = p => Head.WithoutFeatures(p) + .001f,
            Bones = Muscles.Head,
            Spot = p => new(combing(p), Head.WithoutFeatures(p)),
        };

    static Piece Beard(Shape thickness) =>
        new(Part.Curls, p => Head.Shape(p) - thickness(p), new(-.10f, 1.52f, -.03f), new(.10f, 1.69f, .13f), .0022f, beardTriangles)
        {
            Keep = p => Head.Shape(p) + .0003f,
            Bones = Muscles.Head,
            Spot = p => new(0, Head.Shape(p) + .004f),
        };

    /// <summary>At its border the thickness falls through zero, so that hair dives into the skin along a clean line.</summary>
    static float Grown(Vector3 p, float thickness, float inside, float steepness = .9f) =>
        Head.WithoutFeatures(p) - Join(thickness, inside * steepness, .006f);

    /// <summary>Metres above the height to which the sides are clipped.</summary>
    static float AboveClippers(Vector3 p) => Min(Head.AboveHairline(p), (p.Y - 1.706f - .26f * p.Z) * .5f);

    static float Top(Vector3 p) => Rise(1.70f, 1.80f, p.Y);
    static float Front(Vector3 p) => Rise(-.05f, .08f, p.Z);

    static float Fade(Vector3 p) => Grown(p, .004f + .007f * Top(p) + .0012f * Curls(p, 330), AboveClippers(p) - .002f, .5f);

    static float Crop(Vector3 p)
    {
        var across = Forwards(p) * 7;
        var fringe = Rise(.04f, .08f, p.Z) * (.004f + .012f * Lock(across));
        var tufts = Tufts(across, Atan2(p.Z, p.Y - 1.69f) * 2.4f);
        return Grown(p, .007f + Top(p) * (.008f + .009f * tufts), Head.AboveHairline(p) + fringe - .016f * Rise(1.72f, 1.68f, p.Y));
    }

    static float Quiff(Vector3 p)
    {
        var wave = .026f * Front(p) * Rise(.075f, .01f, Abs(p.X - .008f));
        return Grown(p, .005f + Top(p) * (.012f + wave + .007f * Lock(Backwards(p) * 6)), AboveClippers(p), .6f + 1.3f * Front(p));
    }

    static float SideParting(Vector3 p)
    {
        var fromParting = p.X + .040f;
        var sweep = .020f * Rise(0, .03f, fromParting) * (.55f + .45f * Front(p)) + .007f * Rise(0, -.015f, fromParting);
        var thickness = .006f + Top(p) * sweep + .0045f * Lock(Sideways(p) * 5) * Rise(0, .012f, Abs(fromParting));
        return Grown(p, thickness, Head.AboveHairline(p) - .004f + .010f * Rise(0, .05f, p.X) * Rise(.03f, .07f, p.Z), .5f + Top(p));
    }

    static float Afro(Vector3 p) => Grown(p, .013f + .021f * Top(p), Head.AboveHairline(p) - .003f) - .0042f * Curls(p, 235) + .001f;

    static float Mohawk(Vector3 p)
    {
        var spikes = Tufts(Backwards(p) * 6, Atan2(p.Z, p.Y - 1.69f) * 3);
        var ridge = Rise(.05f, 0, Abs(p.X)) * Rise(1.64f, 1.78f, p.Y);
        return Grown(p, .006f + ridge * (.021f + .013f * spikes), Min(Head.AboveHairline(p), .042f - Abs(p.X)), 1.4f);
    }

    /// <summary>Parted in the middle, behind the ears and down to the collar.</summary>
    static float Mane(Vector3 p)
    {
        var locks = Lock(Downwards(p) * 6);
        var parting = Rise(.012f, 0, Abs(p.X)) * Rise(-.04f, 0, p.Z);
        var curtains = .012f * Rise(.01f, .05f, Abs(p.X)) * Front(p);
        var cap = Grown(p, .012f + .006f * Top(p) - .009f * parting, Head.AboveHairline(p) - .003f + curtains);
        var fall = Egg(p, new(0, 1.640f, -.044f), new(.088f, .135f, .072f));
        fall = Carve(fall, p.Y - 1.574f + .010f * locks, .02f);
        fall = Carve(fall, -.028f - p.Z, .02f);
        return Join(cap, fall, .012f) - .004f * (locks - .6f);
    }

    static readonly Vector3 bunMiddle = new(0, 1.782f, -.100f);

    static float Bun(Vector3 p)
    {
        var locks = Lock(ToBun(p) * 5);
        var cap = Grown(p, .006f + .004f * Top(p) + .003f * locks, Head.AboveHairline(p) - .002f, .6f);
        return Join(cap, Ball(p, bunMiddle, .028f + .004f * locks), .006f);
    }

    static float FullBeard(Vector3 p)
    {
        var thickness = .006f + .012f * Rise(1.61f, 1.56f, p.Y) * Rise(.02f, .07f, p.Z) + .0008f * Curls(p, 380);
        return Join(thickness, Head.InsideBeard(p) * .7f - .0006f, .003f);
    }

    static float Moustache(Vector3 p)
    {
        var side = Abs(p.X);
        var offLine = Abs(p.Y - 1.6280f + 11 * side * side) - .0058f + .0065f * Rise(.020f, .040f, side);
        return Min(.004f, Min(-offLine, p.Z - .05f) * .9f);
    }

    static float Goatee(Vector3 p) =>
        Min(.005f, .006f * (1 - new Vector2(p.X / .023f, (p.Y - 1.580f) / .021f).Length()) + Min(0, p.Z - .06f));

    // Ways of combing: the angle round the line that the strands run to.
    static float Backwards(Vector3 p) => Atan2(p.X, Max(p.Y - 1.60f, .01f)) * 1.5f + .10f * Sin(p.Z * 26);
    static float Forwards(Vector3 p) => Atan2(p.X, Max(p.Y - 1.60f, .01f)) * 1.6f + p.Z * 1.6f;
    static float Sideways(Vector3 p) => Atan2(p.Z + .5f * Abs(p.X + .04f) - .02f, Max(p.Y - 1.58f, .01f)) * 1.6f;
    static float Downwards(Vector3 p) => Atan2(Abs(p.X) + .04f * Top(p), -.01f - p.Z) + .06f * Sin(p.Y * 42);
    static float ToBun(Vector3 p) => Atan2(Abs(p.X), .74f * (p.Y - bunMiddle.Y) + .67f * (p.Z - bunMiddle.Z));

    /// <summary>Rounded locks side by side, one for each whole number: 0 between two of them, up to 1 on the fullest.</summary>
    static float Lock(float across)
    {
        across += .3f * Sin(across * 2.3f);
        return Abs(Sin(across * PI)) * (.6f + .4f * Chance(Floor(across)));
    }

    /// <summary>Locks that rise and end one behind the other, each row out of step with its neighbours.</summary>
    static float Tufts(float across, float along)
    {
        var row = Floor(across);
        var way = along + Chance(row);
        way -= Floor(way);
        return Abs(Sin(across * PI)) * Rise(0, .75f, way) * Rise(1, .75f, way);
    }

    /// <summary>Bumps from -1 to 1, bent so that they stand in no rows.</summary>
    public static float Curls(Vector3 p, float closeness)
    {
        var q = p * closeness;
        return (Sin(q.X + 1.3f * Sin(q.Y * .57f)) + Sin(q.Y + 1.3f * Sin(q.Z * .61f)) + Sin(q.Z + 1.3f * Sin(q.X * .53f))) / 3;
    }

    static float Chance(float number) => Abs(Sin(number * 12.9898f + 1) * 43.7585f) % 1;
}
