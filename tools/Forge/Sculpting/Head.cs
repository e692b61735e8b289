using static System.MathF;
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>The shape of head and neck, and where hair grows on it. Eyes, brows and lips get their colours in skin.frag.</summary>
static class Head
{
    /// <summary>The hairline's height by the angle round the head: forehead, temple, sideburn, over the ear, nape.</summary>
    static readonly (float Angle, float Height)[] hairline =
    [
        (0, 1.748f), (.40f, 1.751f), (.72f, 1.750f), (.90f, 1.722f), (1.12f, 1.700f), (1.20f, 1.660f), (1.30f, 1.660f),
        (1.42f, 1.704f), (1.80f, 1.698f), (2.10f, 1.640f), (2.50f, 1.612f), (3.20f, 1.606f),
    ];

    public static float Shape(Vector3 point)
    {
        var p = Right(point);
        return Join(Features(p, WithoutFeatures(p)), Ear(p), .006f);
    }

    /// <summary>Skull, jaw and neck: what hair and beards lie on.</summary>
    public static float WithoutFeatures(Vector3 point)
    {
        // Two halves that are simply mirrored would meet in a crease down the chin.
        var p = point with { X = Sqrt(point.X * point.X + .00006f) - .001f };
        var skull = Egg(p, new(0, 1.710f, -.010f), new(.078f, .090f, .098f));
        var face = Egg(p, new(0, 1.652f, .016f), new(.069f, .076f, .069f));
        var jaw = Cone(p, new(.043f, 1.614f, .008f), new(.006f, 1.585f, .066f), .018f, .021f);
        var muzzle = Egg(p, new(0, 1.616f, .057f), new(.036f, .036f, .033f));
        var cheekbone = Cone(p, new(.050f, 1.660f, .028f), new(.032f, 1.645f, .054f), .014f, .020f);
        var d = Join(Join(skull, face, .025f), jaw, .030f);
        d = Join(Join(d, muzzle, .014f), cheekbone, .016f);
        return Join(d, Neck(p), .016f);
    }

    static float Neck(Vector3 p)
    {
        var column = Cone(p, new(0, 1.44f, -.022f), new(0, 1.62f, -.014f), .060f, .055f);
        var sinew = Cone(p, new(.010f, 1.455f, .024f), new(.036f, 1.61f, -.018f), .013f, .016f);
        return Join(column, sinew, .02f);
    }

    static float Features(Vector3 p, float d)
    {
        if (p.Z < .02f) return d;
        var brow = Cone(p, new(.006f, 1.702f, .077f), new(.044f, 1.704f, .060f), .011f, .011f);
        var socket = Egg(p, new(.033f, 1.680f, .096f), new(.023f, .013f, .019f));
        var eye = Egg(p, new(.0315f, 1.678f, .060f), new(.022f, .016f, .019f));
        d = Join(Carve(Join(d, brow, .018f), socket, .014f), eye, .005f);

        var bridge = Cone(p, new(0, 1.688f, .081f), new(0, 1.651f, .102f), .0068f, .0100f);
        var nostril = Egg(p, new(.0115f, 1.6455f, .0920f), new(.0078f, .0068f, .0090f));
        d = Join(Join(d, bridge, .011f), nostril, .006f);

        var upperLip = Cone(p, new(.003f, 1.6180f, .0895f), new(.021f, 1.6160f, .0825f), .0044f, .0026f);
        var lowerLip = Cone(p, new(0, 1.6095f, .0885f), new(.016f, 1.6120f, .0835f), .0054f, .0030f);
        return Join(d, Min(upperLip, lowerLip), .005f);
    }

    /// <summary>It stands off at the back and leans backwards.</summary>
    static float Ear(Vector3 point)
    {
        var p = point - new Vector3(.0805f, 1.670f, -.008f);
        p = new(p.X + .38f * p.Z - .12f * p.Y, p.Y, p.Z + .20f * p.Y);
        var shell = Egg(p, Vector3.Zero, new(.0085f, .027f, .0165f));
        return Carve(shell, Egg(p, new(.0075f, .001f, .001f), new(.0080f, .018f, .010f)), .004f);
    }

    /// <summary>Metres above the hairline, negative on face and neck.</summary>
    public static float AboveHairline(Vector3 p)
    {
        var angle = Atan2(Abs(p.X), p.Z + .01f);
        var next = 1;
        while (hairline[next].Angle < angle) next++;
        var from = hairline[next - 1];
        var to = hairline[next];
        return p.Y - float.Lerp(from.Height, to.Height, Rise(from.Angle, to.Angle, angle));
    }

    /// <summary>Metres inside the place where a full beard grows, negative outside it.</summary>
    public static float InsideBeard(Vector3 p)
    {
        var side = Abs(p.X);
        var belowCheek = 1.637f - .010f * Rise(.014f, .036f, side) + .042f * Rise(.040f, .074f, side) - p.Y;
        var aboveThroat = p.Y - 1.558f + .50f * Min(0, p.Z - .05f);
        var beforeEar = p.Z - .002f;
        var offLips = (new Vector2(p.X / .024f, (p.Y - 1.6120f) / .0082f).Length() - 1) * .011f;
        return Min(Min(belowCheek, beforeEar), Min(aboveThroat, offLips));
    }
}
