/*
 * Builds the meshes of five pairs of trousers, keyed by name. Meshes cuts each cloth once with
 * Cut, which takes its surface from Cloth, and then hands that same piece to Waistband and TurnUp.
 * These narrow its box and lay a thin patch on it, so a change to the cut carries over to what is
 * sewn on.
 */
using static System.MathF;
using static Forge.Sculpting.Field;
using static Forge.Sculpting.Patches;
using static Forge.Sculpting.Physique;

namespace Forge.Sculpting;

/// <summary>The avatar's trousers: the cloth, and what is sewn on in another colour.</summary>
static class Trousers
{
    /// <summary>
    /// The cloth ends at Top and the waistband begins at Belt, which leaves a band .032 high.
    /// </summary>
    const float Top = 1.0f, Belt = .968f;
    /// <summary>Below this height the legs are apart, and each follows its own bones.</summary>
    const float Fork = .62f;

    public static Dictionary<string, Piece[][]> Meshes()
    {
        var shorts = Cut(end: .665f, atAnkle: .080f, folds: .002f);
        var beach = Cut(end: .555f, atAnkle: .078f, folds: .0028f);
        var jeans = Cut(end: .095f, atAnkle: .050f, folds: .0024f);
        var track = Cut(end: .105f, atAnkle: .047f, folds: .003f);
        var tight = Cut(end: .115f, atAnkle: .010f, folds: .0005f);
        // Each inner array is one group of pieces. The turn-up of the first shorts sits in the
        // group of their cloth, while that of the jeans has a group to itself.
        return new()
        {
            ["PantalonCorto01"] = [[shorts, TurnUp(shorts, .695f)], [Waistband(shorts)]],
            ["Vaqueros02"] = [[jeans], [Waistband(jeans)], [TurnUp(jeans, .135f)]],
            ["PantalonCorto03"] = [[beach], [Waistband(beach), TurnUp(beach, .572f)]],
            ["Chandal04"] = [[track], [Waistband(track), TurnUp(track, .14f)]],
            ["PantalonPegado05"] = [[tight], [Waistband(tight)]],
        };
    }

    /// <param name="atAnkle">The radius that the legs have, or would have, down there.</param>
    static Piece Cut(float end, float atAnkle, float folds) =>
        new(Part.Shorts, p => Cloth(p, atAnkle, folds), new(-.27f, end - .03f, -.16f), new(.27f, 1.03f, .15f), .007f, [4000])
        {
            Keep = p => InBand(p.Y, end, Top),
            Bones = p => p.Y < Fork ? Muscles.Leg(p with { Y = Max(p.Y, .12f) }) : Muscles.Trunk(p),
            Hem = .012f,
            Surroundings = BareBody.Whole,
        };

    static float Cloth(Vector3 point, float atAnkle, float folds)
    {
        var p = Right(point);
        var leg = Cone(p, Hip + new Vector3(-.002f, -.13f, 0), Ankle + new Vector3(0, 0, -.004f), .078f, atAnkle);
        // The larger of the knee term and the low-leg term counts, so the two do not add up, and
        // .45 of the weight remains where both are zero.
        var whereItGathers = Rise(.92f, .82f, p.Y) * (.45f + .55f * Max(Rise(.12f, 0, Abs(p.Y - Knee.Y)), Rise(.28f, .14f, p.Y)));
        // Going straight up, a crease returns about every 2π / 72 = .087 of height, and the inner
        // sine bends the lines so that they do not look ruled.
        var creases = folds * whereItGathers * Sin(p.Y * 72 - p.X * 50 + 2.4f * Sin(point.X * 21 + p.Z * 30));
        return Join(BareBody.Whole(point) - .007f, leg, .012f) - creases;
    }

    /// <summary>
    /// The copy's box starts .02 below the belt, which leaves a margin around the edge where p.Y -
    /// Belt changes sign.
    /// </summary>
    static Piece Waistband(Piece trousers) => (trousers with { Min = trousers.Min with { Y = Belt - .02f } }).Patch(.003f, p => p.Y - Belt);

    /// <summary>
    /// The sign is turned round against the waistband, as this band lies below its edge: jeans that
    /// end at .095 with an edge at .135 get one .04 high.
    /// </summary>
    static Piece TurnUp(Piece trousers, float height) =>
        (trousers with { Max = trousers.Max with { Y = height + .02f } }).Patch(.003f, p => height - p.Y);
}
