namespace Desktop.Space;

/// <summary>Draws each particle as a small picture that faces the camera.</summary>
sealed class ParticleDrawer(Ribbons ribbons) : Drawer<Particles>
{
    /// <summary>The share of its life, at the end, in which a particle fades.</summary>
    const float Fading = 0.2f;
    const float TiltsInTurn = 1.7f;

    protected override (Vector3 Middle, float Radius) Around(Particles thing)
    {
        if (thing.Count == 0) return default;
        var extent = new Extent();
        foreach (ref var particle in thing.All) extent.Add(particle.Position);
        return (extent.Middle, extent.Radius + thing.Size.Y);
    }

    protected override void Draw(Particles thing, Pass pass)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, pass.Ahead) + Vector3.UnitX * 1e-5f);
        var up = Vector3.Cross(pass.Ahead, right);
        ribbons.Begin();
        foreach (ref var particle in thing.All)
        {
            var (sin, cos) = MathF.SinCos(particle.Turn);
            var half = particle.Size * float.Lerp(1, thing.EndSize, particle.Part) / 2;
            // What tumbles is seen from its edge now and then.
            var tilt = MathF.Cos(particle.Spin * particle.Age * TiltsInTurn);
            var alpha = particle.Color.Alpha * Math.Min(1, (1 - particle.Part) / Fading);
            var across = (right * cos + up * sin) * half;
            var along = (up * cos - right * sin) * half * tilt;
            ribbons.Add(particle.Position, across, along, particle.Color.WithAlpha((byte)alpha));
        }
        ribbons.Draw(pass, thing.Material);
    }
}
