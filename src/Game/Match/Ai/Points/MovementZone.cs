namespace Game.Match.Ai;

/// <summary>The part of the pitch that a footballer keeps to, around where he stood when the play began.</summary>
public sealed class MovementZone : Component
{
    public PitchArea Area { get; set; } = new(-1, -1, 2, 2);
    public Vector3 StartPosition { get; set; }
    /// <summary>Known once the play has begun.</summary>
    public Vector3? MidPoint { get; private set; }

    public float MinX => StartPosition.X + Area.X;
    public float MaxX => MinX + Area.Width;
    public float MinZ => StartPosition.Z + Area.Y;
    public float MaxZ => MinZ + Area.Height;

    protected override void Started()
    {
        StartPosition = Object.Position;
        MidPoint = CalculateMidPoint();
    }

    public List<Vector3> GetPoints() =>
    [
        StartPosition + new Vector3(Area.X, 0, Area.Y),
        StartPosition + new Vector3(Area.X + Area.Width, 0, Area.Y),
        StartPosition + new Vector3(Area.X + Area.Width, 0, Area.Y + Area.Height),
        StartPosition + new Vector3(Area.X, 0, Area.Y + Area.Height),
    ];

    public Vector3? CalculateMidPoint() => new Vector3((MinX + MaxX) / 2, 0, (MinZ + MaxZ) / 2);

    /// <summary>The near edges belong to the zone, the far ones do not. A zone may be written from any of its corners.</summary>
    public bool IsPointInZone(Vector3 point) =>
        point.X >= Math.Min(MinX, MaxX) && point.X < Math.Max(MinX, MaxX)
        && point.Z >= Math.Min(MinZ, MaxZ) && point.Z < Math.Max(MinZ, MaxZ);
}
