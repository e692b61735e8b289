namespace Engine.Physics;

/// <summary>Stands upright: its length, with both caps, runs along the object's y.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;
    public float Length { get; set; } = 2;

    private protected override void Measure(Vector3 scale)
    {
        WorldRadius = Radius * Math.Max(scale.X, scale.Z);
        Half = Vector3.Transform(new(0, Math.Max(0, Length * scale.Y / 2 - WorldRadius), 0), Turned);
    }

    private protected override Vector3 ReachAlongAxes() => Vector3.Abs(Half) + new Vector3(WorldRadius);
}
