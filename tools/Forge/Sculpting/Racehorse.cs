/*
 * Builds one mesh of horse and rider from a table of lumps, each a distance function with its box,
 * cell size and triangle budget. Build sculpts the lumps in parallel, then appends them in table
 * order to shared lists of points and triangles, all in a single slot. PointOf works out normal,
 * colour and leg share from the same functions, so a changed shape also changes its shading and
 * its movement.
 */
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>
/// A thoroughbred that stands looking along x, and its crouching jockey. There are no bones: the shader "horse" knows the joints.
/// As on footballers, a colour's red tells the part and its green how much sky is seen. A spot's x is how much a point follows its leg.
/// </summary>
static class Racehorse
{
    /// <summary>
    /// The numbers are written into the red of each colour, so a new order also needs a change in
    /// the shader.
    /// </summary>
    enum Surface : byte { Coat, Mane, Tail, Reins, Boots, Breeches, Silks, Face, Cap }

    sealed record Lump(Surface Surface, Shape Shape, Vector3 Min, Vector3 Max, float Cell, int Triangles);

    /// <summary>
    /// Must stand above lumps, which copies these values while the static fields are being set. The
    /// rider's joints further down may follow it, as they are read only when a shape is called.
    /// </summary>
    static readonly Vector3 riderMin = new(-0.3f, 1.2f, -0.45f), riderMax = new(1, 2.4f, 0.45f);

    static readonly Lump[] lumps =
    [
        new(Surface.Coat, Horse, new(-1.05f, -0.05f, -0.4f), new(1.72f, 2.25f, 0.4f), 0.016f, 2300),
        new(Surface.Mane, Mane, new(0.3f, 1.45f, -0.12f), new(1.35f, 2.2f, 0.12f), 0.012f, 160),
        new(Surface.Tail, Tail, new(-1.45f, 0.55f, -0.15f), new(-0.78f, 1.6f, 0.15f), 0.016f, 140),
        new(Surface.Reins, Reins, new(0.7f, 1.55f, -0.2f), new(1.55f, 2, 0.2f), 0.007f, 80),
        new(Surface.Boots, Boots, riderMin, riderMax, 0.016f, 120),
        new(Surface.Breeches, Breeches, riderMin, riderMax, 0.016f, 170),
        new(Surface.Silks, Silks, riderMin, riderMax, 0.016f, 280),
        new(Surface.Face, Face, riderMin, riderMax, 0.016f, 110),
        new(Surface.Cap, Cap, riderMin, riderMax, 0.012f, 110),
    ];

    /// <summary>Mirrors a point to the left side, for the horse's two sides are equal.</summary>
    static Vector3 Left(Vector3 p) => p with { Z = MathF.Abs(p.Z) };

    /// <summary>
    /// The trunk is centred on z = 0 and needs no folding. Neck and legs are described for z &gt;=
    /// 0 only, so they get the mirrored point.
    /// </summary>
    static float Horse(Vector3 p) => Join(Join(Trunk(p), NeckAndHead(Left(p)), 0.14f), Legs(Left(p)), 0.07f);

    static float Trunk(Vector3 p)
    {
        var chest = Egg(p, new(0.38f, 1.23f, 0), new(0.4f, 0.35f, 0.25f));
        var barrel = Cone(p, new(0.2f, 1.22f, 0), new(-0.36f, 1.3f, 0), 0.29f, 0.235f);
        var rump = Egg(p, new(-0.58f, 1.33f, 0), new(0.35f, 0.28f, 0.26f));
        var withers = Egg(p, new(0.4f, 1.5f, 0), new(0.28f, 0.13f, 0.09f));
        return Join(Join(Join(chest, barrel, 0.08f), rump, 0.1f), withers, 0.1f);
    }

    static float NeckAndHead(Vector3 p)
    {
        // Stretching z makes the neck narrow: its radius of .25 at the base gives a half width of
        // about .17.
        var narrow = p with { Z = p.Z * 1.45f };
        var neck = Cone(narrow, new(0.6f, 1.42f, 0), new(1.1f, 1.87f, 0), 0.25f, 0.125f);
        var skull = Cone(p with { Z = p.Z * 1.15f }, new(1.18f, 1.9f, 0), new(1.52f, 1.63f, 0), 0.115f, 0.068f);
        var cheek = Egg(p, new(1.24f, 1.79f, 0), new(0.125f, 0.115f, 0.088f));
        var muzzle = Ball(p, new(1.535f, 1.61f, 0), 0.075f);
        var ear = Cone(p, new(1.12f, 1.99f, 0.055f), new(1.11f, 2.14f, 0.085f), 0.038f, 0.016f);
        return Join(Join(neck, Join(Join(skull, cheek, 0.05f), muzzle, 0.03f), 0.05f), ear, 0.02f);
    }

    static float Legs(Vector3 p)
    {
        var shoulder = Egg(p, new(0.52f, 1.18f, 0.15f), new(0.18f, 0.29f, 0.115f));
        var forearm = Cone(p, new(0.48f, 0.98f, 0.16f), new(0.5f, 0.57f, 0.15f), 0.1f, 0.052f);
        var thigh = Egg(p, new(-0.6f, 1.17f, 0.15f), new(0.26f, 0.32f, 0.135f));
        var gaskin = Cone(p, new(-0.57f, 0.98f, 0.17f), new(-0.78f, 0.61f, 0.15f), 0.125f, 0.052f);
        var fore = Join(Join(shoulder, forearm, 0.06f), LowerLeg(p, new(0.505f, 0.53f, 0.15f)), 0.03f);
        // Fore and hind leg stand well apart, so a plain Min leaves no crease between them.
        return MathF.Min(fore, Join(Join(thigh, gaskin, 0.08f), LowerLeg(p, new(-0.79f, 0.58f, 0.15f)), 0.03f));
    }

    /// <summary>From the knee or the hock down to the hoof.</summary>
    static float LowerLeg(Vector3 p, Vector3 joint)
    {
        var fetlock = joint with { Y = 0.18f };
        var cannon = Join(Cone(p, joint, fetlock, 0.043f, 0.038f), MathF.Min(Ball(p, joint, 0.061f), Ball(p, fetlock, 0.052f)), 0.03f);
        var hoof = Cone(p, fetlock + new Vector3(0.02f, -0.05f, 0), fetlock + new Vector3(0.06f, -0.17f, 0), 0.042f, 0.075f);
        // The hoof's cone reaches below the ground; the Max cuts it flat at y = 0. The coat's box
        // starts at -0.05 so that this underside lies within it.
        return MathF.Max(Join(cannon, hoof, 0.02f), -p.Y);
    }

    static float Mane(Vector3 p)
    {
        var flat = p with { Z = p.Z * 1.9f };
        // The sine makes locks: 12 mm up and down, repeating about every 14 cm along x.
        var crest = Cone(flat, new(0.5f, 1.64f, 0), new(1.03f, 1.99f, 0), 0.06f, 0.075f) + 0.012f * MathF.Sin(p.X * 45);
        return Join(crest, Cone(p, new(1.1f, 2.02f, 0), new(1.25f, 1.98f, 0), 0.04f, 0.02f), 0.03f);
    }

    static float Tail(Vector3 p)
    {
        // Neighbouring cones share both the point and the radius where they meet, so the tail has
        // no steps. Change them in pairs.
        Vector3 dock = new(-0.88f, 1.47f, 0), bend = new(-1.1f, 1.38f, 0), fullest = new(-1.22f, 1.05f, 0), tip = new(-1.24f, 0.66f, 0);
        return Join(Join(Cone(p, dock, bend, 0.04f, 0.06f), Cone(p, bend, fullest, 0.06f, 0.095f), 0.02f),
            Cone(p, fullest, tip, 0.095f, 0.025f), 0.02f);
    }

    static float Reins(Vector3 p) => Cone(Left(p), new(0.76f, 1.9f, 0.12f), new(1.46f, 1.64f, 0.08f), 0.012f, 0.012f);

    /// <summary>
    /// The rider's joints on the side where z is positive; shapes reach the other side through
    /// Left. Moving the hand moves sleeve and fist, but not the reins, whose start is written out
    /// in Reins. Legs has a local shoulder of its own, the horse's, which hides this one.
    /// </summary>
    static readonly Vector3 ankle = new(0.17f, 1.38f, 0.31f), knee = new(0.4f, 1.67f, 0.2f), hip = new(0.02f, 1.9f, 0.08f);
    static readonly Vector3 shoulder = new(0.48f, 2.06f, 0.13f), elbow = new(0.54f, 1.87f, 0.21f), hand = new(0.76f, 1.9f, 0.11f);

    static float Boots(Vector3 p) =>
        Join(Cone(Left(p), knee - new Vector3(0.04f, 0.05f, -0.02f), ankle, 0.066f, 0.048f),
            Cone(Left(p), ankle, ankle + new Vector3(0.15f, -0.04f, 0.01f), 0.048f, 0.036f), 0.02f);

    /// <summary>
    /// The ball at z = 0 is the seat, which links the two thighs.
    /// </summary>
    static float Breeches(Vector3 p) => Join(Cone(Left(p), hip, knee, 0.105f, 0.066f), Ball(p, hip with { Z = 0 }, 0.125f), 0.04f);

    static float Silks(Vector3 p)
    {
        var back = Cone(p with { Z = p.Z * 0.85f }, new(0.12f, 1.97f, 0), new(0.42f, 2.06f, 0), 0.12f, 0.135f);
        // The sleeve stops 5 cm before the hand, so that the ball in Face, of radius 0.046, sticks
        // out of it.
        var forearm = Cone(Left(p), elbow, hand - Vector3.UnitX * 0.05f, 0.05f, 0.04f);
        var arm = MathF.Min(Cone(Left(p), shoulder, elbow, 0.062f, 0.05f), forearm);
        return Join(back, arm, 0.03f);
    }

    static float Face(Vector3 p) => MathF.Min(Egg(p, new(0.65f, 2.15f, 0), new(0.1f, 0.11f, 0.09f)), Ball(Left(p), hand, 0.046f));

    /// <summary>
    /// A slanted plane cuts the ball open from below: the edge is at y = 2.17 in the middle and at
    /// 2.195 10 cm further forward. The flat egg is the peak.
    /// </summary>
    static float Cap(Vector3 p) =>
        Join(MathF.Max(Ball(p, new(0.635f, 2.19f, 0), 0.118f), 2.17f + (p.X - 0.635f) * 0.25f - p.Y),
            Egg(p, new(0.76f, 2.21f, 0), new(0.08f, 0.018f, 0.07f)), 0.01f);

    public static Mesh Build(string name)
    {
        var (points, triangles) = (new List<MeshPoint>(), new List<int>());
        // Only the sculpting runs in parallel; the loop body fills its lists on one thread.
        // AsOrdered keeps the lumps in table order, whichever finishes first.
        foreach (var (lump, sculpture) in lumps.AsParallel().AsOrdered().Select(lump => (lump, Sculpt(lump))))
        {
            // Has to come before the points are added, while points.Count is still the index of
            // this lump's first point.
            triangles.AddRange(sculpture.Triangles.Select(corner => points.Count + corner));
            points.AddRange(sculpture.Points.Select(point => PointOf(lump, point)));
        }
        return MeshBuilder.Of(name, points, [[.. triangles]]);
    }

    static Sculpture Sculpt(Lump lump)
    {
        var sculpture = new Thinner(Sculpture.From(lump.Shape, lump.Min, lump.Max, lump.Cell)).ThinTo(lump.Triangles);
        // Thinning leaves flat triangles that cut into round shapes, so this comes after it. No
        // point moves further than 0.4 of a cell, 6.4 mm for the coat.
        sculpture.Plump(lump.Shape, lump.Cell);
        return sculpture;
    }

    static MeshPoint PointOf(Lump lump, Vector3 point)
    {
        var normal = Normal(lump.Shape, point, lump.Cell / 2);
        // Estimated from the direction alone: 0.72 for surfaces facing down, rising to 1 once the
        // normal's y reaches 0.2.
        var openness = float.Lerp(0.72f, 1, Rise(-0.9f, 0.2f, normal.Y));
        // Two conditions multiplied. Height gives 0 above 1.28 and 1 below 0.9; nearness gives 1
        // where the legs are at least 9 cm closer than the trunk. A hoof gets 1, while the belly
        // gets 0 although it is low, because it lies on the trunk.
        var onLeg = lump.Surface == Surface.Coat ? Rise(1.28f, 0.9f, point.Y) * Rise(-0.02f, 0.09f, Trunk(point) - Legs(Left(point))) : 0;
        return new(point, new(onLeg, 0), new((byte)lump.Surface, (byte)(255 * openness), 0), normal);
    }
}
