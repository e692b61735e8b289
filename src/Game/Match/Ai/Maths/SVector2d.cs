using System.Globalization;

namespace Game.Match.Ai;

/// <summary>
/// A position or direction on the ground, in double precision. X is the world's x, Y the world's z.
/// Nothing here throws: an operation without a result returns a vector of NaN.
/// </summary>
public readonly record struct SVector2d(double X, double Y)
{
    public static readonly SVector2d NotAVector = new(double.NaN, double.NaN), Zero = new(0, 0);

    public bool IsAVector => double.IsFinite(X) && double.IsFinite(Y);
    public double LengthSquared => X * X + Y * Y;
    public double Length => Math.Sqrt(LengthSquared);

    public bool AreSame(SVector2d p_other) => CMath.IsClose(X, p_other.X) && CMath.IsClose(Y, p_other.Y);
    public double DistanceSquared(SVector2d p_other) => (this - p_other).LengthSquared;
    public double Distance(SVector2d p_other) => (this - p_other).Length;
    public double Dot(SVector2d p_other) => X * p_other.X + Y * p_other.Y;

    public static SVector2d operator +(SVector2d p_1, SVector2d p_2) => new(p_1.X + p_2.X, p_1.Y + p_2.Y);
    public static SVector2d operator -(SVector2d p_1, SVector2d p_2) => new(p_1.X - p_2.X, p_1.Y - p_2.Y);
    public static SVector2d operator *(SVector2d p_vector, double p_scale) => new(p_vector.X * p_scale, p_vector.Y * p_scale);
    public static SVector2d operator /(SVector2d p_vector, double p_scale) => new(p_vector.X / p_scale, p_vector.Y / p_scale);
    public static SVector2d operator -(SVector2d p_vector) => new(-p_vector.X, -p_vector.Y);

    public SVector2d AddTo(SVector2d p_other) => this + p_other;
    public SVector2d PointTo(SVector2d p_other) => p_other - this;
    public SVector2d ScaleBy(double p_scaleAmount) => this * p_scaleAmount;
    public SVector2d Negate() => -this;
    public SVector2d WithNewX(double p_newX) => this with { X = p_newX };
    public SVector2d WithNewY(double p_newY) => this with { Y = p_newY };
    public SVector2d WithNewLength(double p_newLength) => this * (p_newLength / Length);
    public SVector2d WithNewDirection(double p_radians) => VectorFromRadians(p_radians) * Length;
    public SVector2d AsUnitVector() => this / Length;
    public static SVector2d VectorFromRadians(double p_radians) => new(Math.Cos(p_radians), Math.Sin(p_radians));
    public double ToRadians() => Math.Atan2(Y, X);

    public double NormalizedDot(SVector2d p_other) => Dot(p_other) / (Length * p_other.Length);
    public double CosineOfAngleBetween(SVector2d p_other) => NormalizedDot(p_other);
    public bool AreParallel(SVector2d p_other) => AreParallelSameDir(p_other) || AreParallelOppositeDir(p_other);
    public bool AreParallelSameDir(SVector2d p_other) => CMath.IsClose(NormalizedDot(p_other), 1);
    public bool AreParallelOppositeDir(SVector2d p_other) => CMath.IsClose(NormalizedDot(p_other), -1);
    public bool AreOrthogonal(SVector2d p_other) => CMath.IsClose(NormalizedDot(p_other), 0);
    public bool AreObtuse(SVector2d p_other) => NormalizedDot(p_other) < 0;
    public bool AreAcute(SVector2d p_other) => NormalizedDot(p_other) > 0;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({X:N3},{Y:N3})");
}
