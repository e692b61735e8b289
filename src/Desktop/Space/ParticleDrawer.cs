namespace Desktop.Space;

/// <summary>Draws each particle as a small picture that faces the camera.</summary>
sealed class ParticleDrawer(Ribbons ribbons) : Drawer<Particles>
{
    protected override (Vector3 Middle, float Radius) Around(Particles thing)
    {
        if (thing.Count == 0) return default;
        var (low, high) = (thing.All[0].Position, thing.All[0].Position);
        foreach (ref var one in thing.All) (low, high) = (Vector3.Min(low, one.Position), Vector3.Max(high, one.Position));
        return ((low + high) / 2, Vector3.Distance(low, high) / 2 + thing.Size.Y);
    }

    protected override void Draw(Particles thing, Pass pass)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, pass.Ahead) + Vector3.UnitX * 1e-5f);
        var up = Vector3.Cross(pass.Ahead, right);
        ribbons.Begin();
        foreach (ref var one in thing.All)
        {
            var (sin, cos) = MathF.SinCos(one.Turn);
            var size = one.Size * float.Lerp(1, thing.EndSize, one.Part) / 2;
            var (across, along) = ((right * cos + up * sin) * size, (up * cos - right * sin) * size);
            // The last fifth of its life it fades.
            var color = Corner.Pack(one.Color.WithAlpha((byte)(one.Color.Alpha * Math.Min(1, (1 - one.Part) * 5))));
            ribbons.Add(
                new() { Point = one.Position - across + along, Spot = new(0, 0), Color = color }, new() { Point = one.Position + across + along, Spot = new(1, 0), Color = color },
                new() { Point = one.Position + across - along, Spot = new(1, 1), Color = color }, new() { Point = one.Position - across - along, Spot = new(0, 1), Color = color });
        }
        CardShader.Set(pass.Wear(thing.Material, isSkinned: false).Place, Matrix4x4.Identity);
        ribbons.Draw();
    }
}
