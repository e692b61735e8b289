/*
 * Describes each part of the footballer as a signed shape, negative inside, with a box to sculpt,
 * a cell size, a triangle count for each level of detail and a Keep function. Surface stays where
 * Keep is positive, and MathF.Min joins several limits into one. Adjoining pieces cut at the same
 * landmarks from Physique, so moving one cut means checking its neighbour. LongSleeves and Gloves
 * copy Arms and Hands, and static initializers run from top to bottom, so they must stay below
 * them.
 */
using static Forge.Sculpting.Physique;

namespace Forge.Sculpting;

/// <summary>Cuts the footballer's shapes where cloth ends. Skin goes on a little under the cloth and no farther.</summary>
static class Tailor
{
    const float SockTop = .440f, Overlap = .035f;

    public static Piece Face { get; } =
        new(Part.Head, Head.Shape, new(-.11f, 1.41f, -.13f), new(.11f, 1.82f, .13f), .0026f, [4600, 760, 230, 84])
        {
            Keep = p => p.Y - 1.435f,
            Bones = Muscles.Head,
            Spot = p => new(Head.AboveHairline(p), Head.InsideBeard(p)),
        };

    public static Piece Arms { get; } = new(Part.Skin, Arm, new(.16f, .95f, -.08f), new(.58f, 1.48f, .06f), .007f, [520, 170, 64, 30])
    {
        Keep = p => MathF.Min(Vector3.Dot(p - SleeveEnd, ArmWay) + Overlap, Vector3.Dot(Wrist - p, ArmWay) - .004f),
        Bones = Muscles.Arm,
        IsPair = true,
    };

    /// <summary>
    /// Starts 14 mm up the arm from the wrist, while Arms stops 4 mm short of it, so the two share
    /// 10 mm.
    /// </summary>
    public static Piece Hands { get; } =
        new(Part.Skin, Hand, Wrist - new Vector3(.08f, .20f, .09f), Wrist + new Vector3(.20f, .08f, .11f), .0035f, [800, 200, 52, 18])
        {
            Keep = p => Vector3.Dot(p - Wrist, ArmWay) + .014f,
            Bones = Muscles.Hand,
            IsPair = true,
        };

    public static Piece LongSleeves { get; } = Arms with { Part = Part.Sleeves, Shape = LongSleeve };

    /// <summary>
    /// Reaches 56 mm up the arm, 42 mm farther than the bare hand, and therefore takes its bones
    /// from the arm.
    /// </summary>
    public static Piece Gloves { get; } = Hands with
    {
        Part = Part.Gloves,
        Shape = Glove,
        Keep = p => Vector3.Dot(p - Wrist, ArmWay) + .056f,
        Bones = Muscles.Arm,
        Triangles = [1000, 280, 80, 32],
    };

    /// <summary>
    /// Runs from .42, 2 cm below the sock's top, to 7 cm above the end of the shorts.
    /// </summary>
    public static Piece Legs { get; } = new(Part.Skin, Leg, new(.02f, .36f, -.12f), new(.26f, .78f, .12f), .007f, [480, 150, 56, 26])
    {
        Keep = p => MathF.Min(p.Y - SockTop + .02f, ShortsEnd.Y + 2 * Overlap - p.Y),
        Bones = Muscles.Leg,
        IsPair = true,
    };

    public static Piece Shirts { get; } =
        new(Part.Shirt, Shirt, new(-.42f, .86f, -.17f), new(.42f, 1.56f, .17f), .007f, [3400, 900, 290, 120])
        {
            Keep = IsShirt,
            Bones = Muscles.Trunk,
            Hem = .012f,
        };

    public static Piece Trunks { get; } =
        new(Part.Shorts, Shorts, new(-.26f, .58f, -.17f), new(.26f, 1.0f, .17f), .008f, [1100, 340, 140, 64])
        {
            Keep = p => MathF.Min(ShirtBottom + Overlap - p.Y, Vector3.Dot(ShortsEnd - Field.Right(p), LegWay)),
            Bones = Muscles.Trunk,
            Hem = .016f,
        };

    public static Piece Socks { get; } = new(Part.Socks, Sock, new(.04f, .04f, -.12f), new(.26f, .48f, .10f), .006f, [480, 150, 58, 28])
    {
        Keep = p => MathF.Min(p.Y - .07f, SockTop - p.Y),
        Bones = Muscles.Leg,
        Hem = .008f,
        IsPair = true,
    };

    /// <summary>
    /// The top edge is level at .098 up to 2 cm before the ankle, then climbs: 10 cm before it,
    /// .098 + .25 * .08 = .118.
    /// </summary>
    public static Piece Boots { get; } =
        new(Part.Boots, Boot, Ankle - new Vector3(.07f, .11f, .10f), Ankle + new Vector3(.07f, .08f, .22f), .005f, [560, 160, 58, 26])
        {
            Keep = p => .098f + .25f * MathF.Max(0, p.Z - Ankle.Z - .02f) - p.Y,
            Bones = Muscles.Leg,
            Hem = .007f,
            IsPair = true,
        };

    /// <summary>Up to the neck and as far as the sleeves.</summary>
    static float IsShirt(Vector3 p)
    {
        // Below 1.42 the 1 is too large to win the Min, so only hem and cuffs decide there.
        var neck = p.Y > 1.42f ? NeckHole(p) : 1;
        return MathF.Min(MathF.Min(p.Y - ShirtBottom, neck), BeforeCuff(p));
    }
}
