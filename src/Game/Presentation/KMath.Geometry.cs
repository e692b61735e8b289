namespace Game.Presentation;

/// <summary>Points, angles and lines.</summary>
public static partial class KMath
{
    /// <summary>A direction shorter than this has no direction.</summary>
    const float ShortestDirection = 0.00001f;
    const float RelativeTolerance = 1e-6f;

    /// <summary>Rounds each part, halves to the even neighbour.</summary>
    public static Vector3 RoundVector3(Vector3 v, int decimals) => new(Round(v.X, decimals), Round(v.Y, decimals), Round(v.Z, decimals));
    public static void RoundVector3(ref Vector3 v, int decimals) => v = RoundVector3(v, decimals);
    public static void RoundVector3(ref Vector3? v, int decimals) => v = RoundVector3(v!.Value, decimals);

    static float Round(float value, int decimals) => (float)Math.Round((double)value, decimals, MidpointRounding.ToEven);

    /// <summary>The nearest object. Of equally near ones the first.</summary>
    public static SceneObject? GetClosestTo(Vector3 to, IEnumerable<SceneObject> set) =>
        set.MinBy(thing => Vector3.Distance(thing.Position, to));

    /// <summary>The nearest object when only x and y count.</summary>
    public static SceneObject? GetClosestTo2D(Vector3 to, IEnumerable<SceneObject> set) =>
        set.MinBy(thing => Vector2.Distance(Flat(thing.Position), Flat(to)));

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>The point between A and B that is nearest to P.</summary>
    public static Vector3 GetClosestPointFromLine(Vector3 A, Vector3 B, Vector3 P)
    {
        var t = Vector3.Dot(P - A, B - A) / (B - A).LengthSquared();
        return t < 0 ? A : t > 1 ? B : A + (B - A) * t;
    }

    /// <summary>The nearest point on a line without ends.</summary>
    public static Vector3 NearestPointOnLine(Vector3 linePnt, Vector3 lineDir, Vector3 pnt)
    {
        var direction = lineDir.Length() < ShortestDirection ? Vector3.Zero : Vector3.Normalize(lineDir);
        return linePnt + direction * Vector3.Dot(pnt - linePnt, direction);
    }

    /// <summary>Whether a point lies in a polygon on the ground. Heights do not count.</summary>
    public static bool IsPointInside(Vector3 point, IReadOnlyList<Vector3> polygon)
    {
        var inside = false;
        for (int i = 0, j = polygon.Count - 1; i < polygon.Count; j = i++)
        {
            var a = polygon[i];
            var b = polygon[j];
            if (a.Z > point.Z != b.Z > point.Z && point.X < (b.X - a.X) * (point.Z - a.Z) / (b.Z - a.Z) + a.X) inside = !inside;
        }
        return inside;
    }

    /// <summary>Degrees from v1 to v2 about the normal, from -180 to 180.</summary>
    public static float SignedAngle(Vector3 v1, Vector3 v2, Vector3 normal) =>
        MathF.Atan2(Vector3.Dot(normal, Vector3.Cross(v1, v2)), Vector3.Dot(v1, v2)) * DegreesInRadian;

    /// <summary>Degrees from v1 to v2. Above 0 means to the right when the normal points up.</summary>
    public static float AngleSigned(Vector3 v1, Vector3 v2, Vector3 normal) =>
        Angle(v1, v2) * (Vector3.Dot(v2, Vector3.Cross(normal, v1)) < 0 ? -1 : 1);

    static float Angle(Vector3 v1, Vector3 v2)
    {
        var lengths = MathF.Sqrt(v1.LengthSquared() * v2.LengthSquared());
        return lengths == 0 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(v1, v2) / lengths, -1, 1)) * DegreesInRadian;
    }

    /// <summary>Where two lines in a plane meet. As segments they must both reach that point.</summary>
    public static bool LineLineIntersection(
        Vector2 line1Start, Vector2 line1End, Vector2 line2Start, Vector2 line2End, out Vector2 intersection, bool lineSegments = false)
    {
        intersection = default;
        var a1 = line1End.Y - line1Start.Y;
        var b1 = line1Start.X - line1End.X;
        var a2 = line2End.Y - line2Start.Y;
        var b2 = line2Start.X - line2End.X;
        var det = a1 * b2 - b1 * a2;
        if (det == 0) return false;

        var c1 = a1 * line1Start.X + b1 * line1Start.Y;
        var c2 = a2 * line2Start.X + b2 * line2Start.Y;
        var point = new Vector2((b2 * c1 - b1 * c2) / det, (a1 * c2 - a2 * c1) / det);
        if (lineSegments && !(IsInBox(point, line1Start, line1End) && IsInBox(point, line2Start, line2End))) return false;
        intersection = point;
        return true;
    }

    static bool IsInBox(Vector2 point, Vector2 a, Vector2 b) => IsBetween(point.X, a.X, b.X) && IsBetween(point.Y, a.Y, b.Y);

    static bool IsBetween(float value, float a, float b)
    {
        var low = Math.Min(a, b);
        var high = Math.Max(a, b);
        return (value >= low || IsAlmost(value, low)) && (value <= high || IsAlmost(value, high));
    }

    static bool IsAlmost(float a, float b) => MathF.Abs(a - b) < RelativeTolerance * Math.Max(MathF.Abs(a), MathF.Abs(b));

    /// <summary>Smooths a line by cutting its corners. With more than one round the given list is smoothed too.</summary>
    public static List<Vector3> SubdivideChaikin(List<Vector3> points, int iterations)
    {
        if (iterations < 1) return points;
        var cut = points;
        for (var round = 0; round < iterations; round++)
        {
            cut = CutCorners(points);
            if (iterations == 1) break;
            points.Clear();
            points.AddRange(cut);
        }
        return cut;
    }

    static List<Vector3> CutCorners(List<Vector3> points)
    {
        var cut = new List<Vector3>(Math.Max(2, 2 * points.Count - 2)) { points[0] };
        for (var i = 0; i < points.Count - 2; i++)
        {
            cut.Add(points[i] + (points[i + 1] - points[i]) * 0.75f);
            cut.Add(points[i + 1] + (points[i + 2] - points[i + 1]) * 0.25f);
        }
        cut.Add(points[^1]);
        return cut;
    }

    /// <summary>A point beside an object as a place in the world. The object's scale does not count.</summary>
    public static Vector3 TransformPointUnscaled(SceneObject transform, Vector3 position) =>
        Vector3.Transform(position, transform.Rotation) + transform.Position;
    public static Vector3 InverseTransformPointUnscaled(SceneObject transform, Vector3 position) =>
        Vector3.Transform(position - transform.Position, Quaternion.Inverse(transform.Rotation));
}
