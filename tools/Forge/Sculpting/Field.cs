namespace Forge.Sculpting;

/// <summary>A shape as a distance field: how far a point is from the surface in metres, negative inside.</summary>
delegate float Shape(Vector3 p);

/// <summary>The simple shapes, and the ways to join them.</summary>
static class Field
{
    public static float Ball(Vector3 p, Vector3 middle, float radius) => (p - middle).Length() - radius;

    public static float Egg(Vector3 p, Vector3 middle, Vector3 radii)
    {
        var q = (p - middle) / radii;
        var k = q.Length();
        return k * (k - 1) / MathF.Max((q / radii).Length(), 1e-5f);
    }

    /// <summary>A rounded rod with a thickness at each end.</summary>
    public static float Cone(Vector3 p, Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        var way = to - from;
        var t = Math.Clamp(Vector3.Dot(p - from, way) / way.LengthSquared(), 0, 1);
        return (p - from - way * t).Length() - (radiusFrom + (radiusTo - radiusFrom) * t);
    }

    /// <summary>Both together, with a rounded seam.</summary>
    public static float Join(float a, float b, float soft)
    {
        var h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * .25f;
    }

    public static float Carve(float a, float hole, float soft) => -Join(-a, hole, soft);

    /// <summary>Rises from 0 to 1 between two values, slowly at both ends. They may be given the other way round.</summary>
    public static float Rise(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>A point on his right side, for shapes that have two equal halves.</summary>
    public static Vector3 Right(Vector3 p) => p with { X = MathF.Abs(p.X) };

    /// <summary>Straight out of the surface. Bumps that are smaller than the reach do not count.</summary>
    public static Vector3 Normal(Shape shape, Vector3 p, float reach = .001f)
    {
        float Slope(Vector3 way) => shape(p + way * reach) - shape(p - way * reach);
        var slope = new Vector3(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ));
        return slope == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(slope);
    }
}
