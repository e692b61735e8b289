namespace Engine.Physics;

/// <summary>A collider in the form of a box, turned with its object.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set; } = Vector3.One;

    private protected override void Measure(Vector3 scale) => Half = Size * scale / 2;

    private protected override Vector3 ReachAlongAxes()
    {
        var turn = Matrix4x4.CreateFromQuaternion(Turned);
        return new(
            MathF.Abs(turn.M11) * Half.X + MathF.Abs(turn.M21) * Half.Y + MathF.Abs(turn.M31) * Half.Z,
            MathF.Abs(turn.M12) * Half.X + MathF.Abs(turn.M22) * Half.Y + MathF.Abs(turn.M32) * Half.Z,
            MathF.Abs(turn.M13) * Half.X + MathF.Abs(turn.M23) * Half.Y + MathF.Abs(turn.M33) * Half.Z);
    }
}
