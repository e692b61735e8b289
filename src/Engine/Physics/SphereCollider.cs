namespace Engine.Physics;

/// <summary>A collider in the form of a ball.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    private protected override void Measure(Vector3 scale) => WorldRadius = Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
    private protected override Vector3 ReachAlongAxes() => new(WorldRadius);
}
