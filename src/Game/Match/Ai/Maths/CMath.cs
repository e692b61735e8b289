namespace Game.Match.Ai;

/// <summary>Numbers: closeness, roots, curves between 0 and 1, ranges and angles.</summary>
public static class CMath
{
    public const double PI = Math.PI, PiOver2 = Math.PI / 2, PiOver4 = Math.PI / 4, TwoPi = Math.PI * 2;
    public const float PiFloat = MathF.PI, TwoPiFloat = MathF.PI * 2;
    public static readonly double NaturalLogOf2 = Math.Log(2), SquareRootOf2 = Math.Sqrt(2);

    /// <summary>Relative to the smaller of two values. If either is zero or negative, it is at least this absolute amount.</summary>
    const double Tolerance = 1e-4;

    public static bool IsClose(double p_this, double p_other)
    {
        var smaller = Math.Min(Math.Abs(p_this), Math.Abs(p_other));
        var scale = p_this > 0 && p_other > 0 ? smaller : Math.Max(1, smaller);
        return Math.Abs(p_this - p_other) < Tolerance * scale;
    }

    public static bool IsClose(float p_this, float p_other) => IsClose((double)p_this, p_other);

    /// <summary>The real roots of ax² + bx + c = 0. If there are none, both solutions are NaN.</summary>
    public static bool QuadraticSolver(double a, double b, double c, out double solution1, out double solution2)
    {
        solution1 = solution2 = double.NaN;
        if (a == 0)
        {
            if (b == 0) return false;
            solution1 = solution2 = -c / b;
            return true;
        }
        var d = b * b - 4 * a * c;
        if (d < 0) return false;
        solution1 = (Math.Sqrt(d) - b) / (2 * a);
        solution2 = (-b - Math.Sqrt(d)) / (2 * a);
        return true;
    }

    public static int SumOfConsecutiveInts(int p_int) => p_int * (p_int + 1) / 2;
    public static int InverseSumOfConsecutiveInts(int p_sum) => (int)((Math.Sqrt(8.0 * p_sum + 1) - 1) * 0.5);

    /// <summary>An S through (0, base), (0.5, 0.5) and (1, 1 - base).</summary>
    public static double Sigmoid(double p_x, double p_base) => 1 / (1 + Math.Exp((p_x - 0.5) * (-2 * Math.Log(1 / p_base - 1))));
    public static double CheapSigmoid(double p_number, double p_degree) => Math.Sign(p_number) * Math.Pow(Math.Abs(p_number), 1 / p_degree);
    public static double CheapSigmoidZeroBased(double p_number, double p_degree) => (CheapSigmoid(2 * p_number - 1, p_degree) + 1) * 0.5;

    public static T Clamp<T>(T p_value, T p_min, T p_max) where T : INumber<T> =>
        p_value < p_min ? p_min : T.Min(p_value, p_max);

    /// <summary>Swaps the two values if the first is the greater.</summary>
    public static void Order<T>(ref T p_1, ref T p_2) where T : INumber<T>
    {
        if (p_1 > p_2) (p_1, p_2) = (p_2, p_1);
    }

    /// <summary>Both ends are included, and may be given in either order.</summary>
    public static bool IsBetween<T>(T p_value, T p_1, T p_2) where T : INumber<T> =>
        p_1 <= p_value && p_value <= p_2 || p_2 <= p_value && p_value <= p_1;

    /// <summary>The same angle within half a turn to either side.</summary>
    public static double FixAngle(double p_radians)
    {
        var rest = p_radians % TwoPi;
        return Math.Abs(rest) > PI ? rest - Math.CopySign(TwoPi, rest) : rest;
    }

    public static float FixAngle(float p_radians)
    {
        var rest = p_radians % TwoPiFloat;
        return MathF.Abs(rest) > PiFloat ? rest - MathF.CopySign(TwoPiFloat, rest) : rest;
    }

    /// <summary>The amount is not clamped to 0..1.</summary>
    public static T Lerp<T>(T p_1, T p_2, T p_lerpAmount) where T : IFloatingPoint<T> => (p_2 - p_1) * p_lerpAmount + p_1;

    public static int Log2Int(int p_number) => p_number <= 1 ? 0 : BitOperations.Log2((uint)p_number);
}
