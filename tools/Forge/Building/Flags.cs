namespace Forge.Building;

/// <summary>All cloth: banners on the walls, great flags under the roof, flags in the crowd's hands and at the corners.</summary>
static class Flags
{
    /// <summary>In the order of the model's materials.</summary>
    enum Kind { First, Second, Waved, Small }

    /// <summary>Metres that a point flutters and is swung at the most. The shader has the same numbers.</summary>
    const float MostFlutter = 0.4f, MostSwing = 1.2f;
    const float PitchHalfWidth = 29, PitchHalfLength = 45;

    static readonly Section wallTop = new(-0.1f, Bowl.WallHeight + 0.05f);

    public static MeshBuilder Build()
    {
        var shape = new MeshBuilder();
        var scatter = new Scatter(7);
        foreach (var (number, bay) in Bowl.Bays.Index())
        {
            shape.Slot = (int)(number % 4 < 2 ? Kind.First : Kind.Second);
            if (number % 2 == 0) Banner(shape, bay, 0.5f, Bowl.RoofEdge.Moved(back: 0.8f, up: -0.2f), new(5.1f, 3.4f), light: 0.62f);
            if (bay.HasTunnel) continue;
            // Behind a goal the wall stays bare: it is the background of keeper and ball.
            if (!bay.IsBehindGoal) Banner(shape, bay, scatter.Between(0.2f, 0.32f), wallTop, new(2.1f, 1.2f), light: 0.72f);
            shape.Slot = (int)(number % 4 < 2 ? Kind.Second : Kind.First);
            Banner(shape, bay, scatter.Between(0.65f, 0.85f), Stands.Balcony.Moved(back: -0.15f, up: 1.5f), new(2.7f, 1.8f), light: 0.7f);
            WavedFlags(shape, bay, ref scatter);
        }
        CornerFlags(shape);
        return shape;
    }

    /// <summary>It hangs from its upper edge.</summary>
    static void Banner(MeshBuilder shape, Bay bay, float share, Section rail, Vector2 size, float light)
    {
        var middle = bay.At(share, rail);
        var right = Vector3.Normalize(bay.Right - bay.Left);
        shape.Sheet(4, 2, (across, up) =>
        {
            var place = middle + right * (across - 0.5f) * size.X + Vector3.UnitY * (up - 1) * size.Y;
            return new(place, new(across, 1 - up), Motion(middle, light, flutter: (1 - up) * size.Y * 0.05f, swing: 0), bay.Facing);
        });
    }

    static void WavedFlags(MeshBuilder shape, Bay bay, ref Scatter scatter)
    {
        var count = bay.Side == Side.End ? 4 : 2;
        for (var flag = 0; flag < count; flag++)
        {
            var tier = flag % 2 == 0 ? Tier.Lower : Tier.Upper;
            var row = scatter.Between(2, tier.Rows - 3);
            var hand = bay.At((flag + scatter.Between(0.2f, 0.8f)) / count, tier.Row(row).Moved(up: 1.1f));
            shape.Slot = (int)(flag < 2 ? Kind.Waved : Kind.Second);
            var cloth = new Vector2(1.5f, 1) * scatter.Between(0.9f, 1.25f);
            OnPole(shape, hand, bay.Facing, height: 1.1f + cloth.Y, cloth, tier.LightOf(row), swing: 0.55f);
        }
    }

    static void CornerFlags(MeshBuilder shape)
    {
        shape.Slot = (int)Kind.Small;
        foreach (var x in new[] { -PitchHalfWidth, PitchHalfWidth })
            foreach (var z in new[] { -PitchHalfLength, PitchHalfLength })
                OnPole(shape, new(x, 0, z), Vector3.Normalize(new(-0.5f, 0, -1)), height: 1.6f, new(0.48f, 0.36f), light: 1, swing: 0.02f);
    }

    /// <summary>A flag on a pole. The pole's texture coordinates lie left of the flag's picture, where the shader paints white.</summary>
    static void OnPole(MeshBuilder shape, Vector3 foot, Vector3 facing, float height, Vector2 cloth, float light, float swing)
    {
        const float PoleWidth = 0.035f;
        var right = Vector3.Cross(facing, Vector3.UnitY);
        foreach (var side in new[] { right, facing })
            shape.Sheet(1, 1, (across, up) =>
            {
                var place = foot + side * (across - 0.5f) * PoleWidth + Vector3.UnitY * up * height;
                return new(place, new(-1, 0), Motion(foot, light, flutter: 0, swing * up), facing);
            });
        shape.Sheet(6, 2, (across, up) =>
        {
            var above = height - (1 - up) * cloth.Y;
            var place = foot + right * across * cloth.X + Vector3.UnitY * (above - across * across * cloth.Y * 0.15f);
            return new(place, new(across, 1 - up), Motion(foot, light, across * cloth.X * 0.16f, swing * above / height), facing);
        });
    }

    /// <summary>What the shader needs of a point, as a colour: a rhythm that no neighbour has, light, flutter and swing.</summary>
    static SKColor Motion(Vector3 anchor, float light, float flutter, float swing)
    {
        var rhythm = MathF.Abs(anchor.X * 0.37f + anchor.Z * 0.73f) % 1;
        return (SKColor)new SKColorF(rhythm, light, flutter / MostFlutter, swing / MostSwing);
    }
}
