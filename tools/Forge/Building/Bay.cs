namespace Forge.Building;

enum Side { End, Corner, Touchline }

/// <summary>A slice of the stands from the front wall to the roof. Left and right are as seen from the pitch.</summary>
/// <param name="LeftOut">The direction away from the pitch at its left edge. In a corner it differs from that at the right.</param>
sealed record Bay(Side Side, Vector3 Left, Vector3 LeftOut, Vector3 Right, Vector3 RightOut)
{
    /// <summary>The direction in which its people look.</summary>
    public Vector3 Facing => -Vector3.Normalize(LeftOut + RightOut);
    public bool IsBehindGoal => Side == Side.End && Left.X * Right.X < 0;
    public bool HasTunnel => Side == Side.Touchline && Left is { X: < 0, Z: < 0 } && Right.Z > 0;

    /// <summary>The place at a share of its width from the left, and at a point of the stands' cross-section.</summary>
    public Vector3 At(float share, Section section) =>
        Vector3.Lerp(Left + LeftOut * section.Back, Right + RightOut * section.Back, share) with { Y = section.Height };

    public float WidthAt(Section section) => Vector3.Distance(At(0, section), At(1, section));
}
