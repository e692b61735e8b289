/*
 * Derives the tops from two pieces: the tee, which is Tailor's shirt with one level of detail, and
 * the sweater, the tee with long sleeves. Patch lifts collars, pockets, buttons and lapels off
 * them, each a little farther out than what it covers. Chest and Within first limit the box, so
 * that small details get fine cells without sculpting the whole garment finely.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Patches;
using static Forge.Sculpting.Physique;

namespace Forge.Sculpting;

/// <summary>The avatar's shirts and jackets, slot by slot. All hang over the trousers.</summary>
static class Tops
{
    const float JacketButton = 1.13f;

    static readonly Piece tee = Tailor.Shirts with { Triangles = [3600], Surroundings = BareBody.Whole };
    /// <summary>
    /// Copies tee, so it must stay below it: static fields are set from top to bottom. The box
    /// widens to .60 for the sleeves, and cloth more than 2 cm past the short cuff follows the
    /// arm's bones.
    /// </summary>
    static readonly Piece sweater = tee with
    {
        Shape = Sleeved,
        Min = new(-.60f, .86f, -.19f),
        Max = new(.60f, 1.56f, .17f),
        Triangles = [5000],
        Keep = p => All(p.Y - .895f, p.Y > 1.42f ? NeckHole(p) : 1, BeforeWrist(p)),
        Bones = p => BeforeCuff(p) < -.02f ? Muscles.Arm(p) : Muscles.Trunk(p),
    };

    public static Dictionary<string, Piece[][]> Meshes() => new()
    {
        ["Camiseta01"] = [[tee], [Chest(tee).Patch(.002f, p => Min(.016f - NeckHole(p), p.Y - 1.42f))]],
        ["CamisetaTirantes02"] = Vest(),
        ["CamisaFuera03"] = [[tee, Chest(tee).Patch(.006f, Collar, 800)], [Buttons(tee, 1.385f, 5)], [Chest(tee).Patch(.0015f, OpenNeck)]],
        ["Sudadera04"] = Hoodie(),
        ["ChaquetaTraje06"] = DinnerJacket(),
    };

    static Piece Chest(Piece top) => top.Within(new(-.17f, 1.08f, -.15f), new(.17f, 1.53f, .16f));

    /// <summary>
    /// The plane across the wrist has no end, so it is only applied beyond x = .24, where it cannot
    /// cut the trunk.
    /// </summary>
    static float BeforeWrist(Vector3 p) => Abs(p.X) > .24f ? Vector3.Dot(Wrist - Right(p), ArmWay) - .003f : 1;

    static float Sleeved(Vector3 point)
    {
        var p = Right(point);
        var along = Vector3.Dot(p - Shoulder, ArmWay);
        // Waves about 66 mm apart, bent by the inner sine, that set in between 20 and 27 cm from
        // the shoulder.
        var creases = .0018f * Sin(along * 95 + 2 * Sin(p.Z * 45)) * Rise(.20f, .27f, along);
        var sleeve = Cone(p, SleeveEnd - ArmWay * .04f, Wrist + ArmWay * .02f, .057f, .035f) - creases;
        // Adding up to 12 mm sinks the short sleeve's end into the long sleeve, so its edge does
        // not show.
        return Join(Shirt(point) + .012f * Rise(.16f, .26f, along) * Rise(.22f, .26f, p.X), sleeve, .004f);
    }

    static Piece[][] Vest()
    {
        var vest = tee with { Shape = Cloth, Keep = p => Min(p.Y - ShirtBottom, OffOpenings(p)), Hem = .007f, Cell = .005f };
        return [[vest], [vest.Patch(.0015f, p => .011f - OffOpenings(p), 1600)]];

        static float Cloth(Vector3 p)
        {
            var hang = Cone(p with { Z = p.Z * 1.34f }, new(0, 1.17f, .004f), new(0, .90f, -.008f), .134f, .180f);
            var gathers = .002f * Sin(p.Y * 60 - Abs(p.X) * 36 + 2 * Sin(p.X * 16 + p.Z * 19)) * Rise(1.22f, 1.08f, p.Y);
            // Joins cloth 7 mm off the skin with a wide hanging cone, so it is close at the chest
            // and loose below.
            return Join(BareBody.Whole(p) - .007f, hang, .02f) - gathers;
        }

        // Positive on cloth, and small near an opening, which is what the 11 mm trim relies on.
        // The neck oval reaches down to 1.375 in front but only 1.435 behind.
        static float OffOpenings(Vector3 p) => All(
            -InOval(Abs(p.X) - .235f, p.Y - 1.43f, .108f, .235f),
            -InOval(p.X, p.Y - 1.54f, .088f, float.Lerp(.105f, .165f, Rise(-.04f, .02f, p.Z))),
            .215f - Abs(p.X));
    }

    /// <summary>Metres inside a V that is open from a height upwards.</summary>
    static float InV(Vector3 p, float tip, float slope) => Min((p.Y - tip) * slope - Abs(p.X), p.Z);

    static float OpenNeck(Vector3 p) => InV(p, 1.395f, .62f);

    static float Collar(Vector3 p)
    {
        // In front the lower edge drops as it goes outwards, from 1.425 in the middle to 1.394 at
        // x = .05, which makes the points. Behind it is level.
        var points = p.Z > 0 ? p.Y - 1.425f + .62f * Abs(p.X) : p.Y - 1.44f;
        return All(.030f + .022f * Rise(0, .06f, p.Z) - NeckHole(p), points, -OpenNeck(p));
    }

    static Piece Buttons(Piece top, float highest, int count, float apart = .095f)
    {
        var lowest = highest - (count - 1) * apart;
        // The pattern of buttons repeats without end, so this box sets their number. Its margin of
        // 2 cm must stay smaller than the gap less a button's radius of 7 mm, or part of another
        // button appears.
        var strip = top.Within(new(-.02f, lowest - .02f, .05f), new(.02f, highest + .02f, .17f)) with { Cell = .0016f };
        return strip.Patch(.0045f, p => InOval(p.X, IEEERemainder(p.Y - highest, apart), .007f, .007f), 60 * count);
    }

    static Piece[][] Hoodie()
    {
        // Straight sides up to 1.01, then slanting in for the hands: half the width falls from
        // .115 to .077 at 1.095.
        var pocket = sweater.Within(new(-.14f, .93f, .02f), new(.14f, 1.12f, .17f))
            .Patch(.005f, p => Min(InBand(p.Y, .965f, 1.095f), .115f - .45f * Max(0, p.Y - 1.01f) - Abs(p.X)));
        // Max takes either region: the hem up to .94 or the last 45 mm of each sleeve.
        var ribs = sweater.Patch(.003f, p => Max(.94f - p.Y, .045f - BeforeWrist(p)), 900);
        var hood = sweater.Within(new(-.15f, 1.30f, -.20f), new(.15f, 1.57f, .13f)).Solid(Hood, 1500);
        var strings = Chest(sweater).Solid(p => Cone(Right(p), new(.026f, 1.43f, .094f), new(.032f, 1.30f, .134f), .004f, .0045f), 200);
        return [[sweater, pocket], [ribs, hood], [strings]];

        static float Hood(Vector3 p)
        {
            var rim = new Vector2(NeckHole(p) - .022f, p.Y - 1.474f + .36f * p.Z).Length() - .020f - .008f * Rise(.04f, -.08f, p.Z);
            return Join(rim, Egg(p, new(0, 1.42f, -.118f), new(.092f, .085f, .040f)), .025f);
        }
    }

    static Piece[][] DinnerJacket()
    {
        var front = Chest(sweater);
        // Fills the V of the jacket and adds a neckband. The buttons, at 4.5 mm, are lifted
        // farther than this shirt's 2 mm, so they stay visible on it.
        var shirt = front.Patch(.002f, p => Max(Opening(p), Min(.018f - NeckHole(p), p.Y - 1.43f)), 900);
        var cuffs = sweater.Patch(.0015f, p => .016f - BeforeWrist(p), 300);
        var handkerchief = front.Patch(.004f, p => All(p.Y - 1.315f, 1.342f - 1.1f * Abs(p.X + .108f) - p.Y, p.Z), 60);
        var lapels = front.Patch(.006f, Lapel, 900);
        var bow = front.Solid(Bow, 400) with { Cell = .002f, Min = new(-.06f, 1.39f, .05f), Max = new(.06f, 1.47f, .12f) };
        Piece[] satin = [lapels, Buttons(sweater, JacketButton - .02f, 2, .07f), Buttons(sweater, 1.37f, 3, .055f)];
        return [[sweater], [shirt, cuffs, handkerchief], satin, [bow]];

        static float Opening(Vector3 p) => InV(p, JacketButton, .20f);

        static float Lapel(Vector3 p)
        {
            // The lapel widens to 46 mm at 1.37, then loses 16 mm between 1.385 and 1.395, which
            // cuts the notch.
            var width = .046f * Rise(JacketButton - .04f, 1.37f, p.Y) - .016f * Rise(1.385f, 1.395f, p.Y);
            return All(InBand(Abs(p.X) - (p.Y - JacketButton) * .20f, 0, width + .004f), p.Y - JacketButton, p.Z + .02f);
        }

        static float Bow(Vector3 point)
        {
            var p = Right(point) - new Vector3(0, 1.432f, .090f);
            // Doubling Z makes the wing half as deep, and the added X sweeps it backwards. Halving
            // the result keeps the stretched distance from being too large.
            var wing = Cone(p with { Z = (p.Z + .2f * p.X) * 2 }, new(.006f, 0, 0), new(.028f, 0, 0), .005f, .017f) / 2;
            return Join(Carve(wing, .038f - p.X, .003f), Ball(p, default, .008f), .002f);
        }
    }
}
