/*
 * Stores a weighted sum of squared plane distances as the upper half of a symmetric 4x4 matrix.
 */
namespace Forge.Sculpting;

/// <summary>Sums the squared distances from some planes, however many they are, in ten numbers.</summary>
readonly record struct Quadric(double XX, double XY, double XZ, double XW, double YY, double YZ, double YW, double ZZ, double ZW, double WW)
{
    /// <summary>
    /// The normal must have length 1, or the distances come out scaled.
    /// </summary>
    public static Quadric OfPlane(Vector3 point, Vector3 normal, double weight)
    {
        double x = normal.X, y = normal.Y, z = normal.Z, k = weight;
        var w = -(x * point.X + y * point.Y + z * point.Z);
        return new(k * x * x, k * x * y, k * x * z, k * x * w, k * y * y, k * y * z, k * y * w, k * z * z, k * z * w, k * w * w);
    }

    public static Quadric operator +(Quadric a, Quadric b) => new(
        a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.XW + b.XW, a.YY + b.YY, a.YZ + b.YZ, a.YW + b.YW, a.ZZ + b.ZZ, a.ZW + b.ZW, a.WW + b.WW);

    public double At(Vector3 p)
    {
        double x = p.X, y = p.Y, z = p.Z;
        // Mixed terms count twice, as only one half is stored. Plane y = 2 with weight 3, asked at
        // y = 5: 75 + 12 - 60 = 27, or 3 * 3².
        return XX * x * x + YY * y * y + ZZ * z * z + WW + 2 * (XY * x * y + XZ * x * z + YZ * y * z + XW * x + YW * y + ZW * z);
    }
}
