namespace Game.Match.Ball;

/// <summary>The blends with which the match camera moves. A share outside 0 to 1 is clamped, so that nothing overshoots.</summary>
static class CameraMath
{
    /// <summary>Rounds of the binary search in FirstOnWay.</summary>
    const int Rounds = 12;

    public static float Mix(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);
    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);
    public static Vector3 Mix(Vector3 from, Vector3 to, Vector3 shares) =>
        from + (to - from) * Vector3.Clamp(shares, Vector3.Zero, Vector3.One);

    /// <summary>In degrees, the shorter way round.</summary>
    public static float MixAngle(float from, float to, float share) => from + MathF.IEEERemainder(to - from, 360) * Math.Clamp(share, 0, 1);

    /// <summary>The first point on a straight way that is as wanted. From there on all must be, up to the way's end.</summary>
    /// <param name="known">What the question needs besides the point. A lambda that captured it would allocate in each frame.</param>
    public static Vector3 FirstOnWay<T>(Vector3 from, Vector3 to, T known, Func<Vector3, T, bool> isWanted)
    {
        if (isWanted(from, known)) return from;
        float tooLittle = 0, enough = 1;
        for (var round = 0; round < Rounds; round++)
        {
            var share = (tooLittle + enough) / 2;
            if (isWanted(Vector3.Lerp(from, to, share), known)) enough = share;
            else tooLittle = share;
        }
        return Vector3.Lerp(from, to, enough);
    }

    /// <summary>One share for each frame of some seconds: from 0 towards 1, gently at both ends.</summary>
    public static IEnumerable<float> Ease(float seconds, bool inGameTime = false)
    {
        float Now() => inGameTime ? Clock.Game : Clock.Real;
        for (var start = Now(); Now() - start < seconds;) yield return KMath.EasingInOut_Sin((Now() - start) / seconds);
    }
}
