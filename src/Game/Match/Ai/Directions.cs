namespace Game.Match.Ai;

/// <summary>Directions on the pitch.</summary>
static class Directions
{
    /// <summary>Away from the attacked goal: the direction in which defenders clear the ball.</summary>
    public static readonly Vector3 Back = -Vector3.UnitZ;

    extension(Vector3 way)
    {
        /// <summary>The same direction, one metre long. A zero vector stays zero.</summary>
        public Vector3 Unit() => way.LengthSquared() > 0 ? Vector3.Normalize(way) : default;

        /// <summary>Degrees to another direction, above 0 when that lies to the right.</summary>
        public float AngleTo(Vector3 other) => KMath.AngleSigned(way, other, Vector3.UnitY);
    }
}
