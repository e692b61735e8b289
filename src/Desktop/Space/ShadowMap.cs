namespace Desktop.Space;

/// <summary>The scene as the light sees it: what it does not see lies in the shadow.</summary>
sealed class ShadowMap
{
    const int Size = 2048;
    /// <summary>Metres from the light's side of the area to the other.</summary>
    const float Depth = 120;
    /// <summary>The area grows in steps of this share, so that edges stay still while bodies move.</summary>
    const float Growth = 1.25f;

    readonly RenderTexture2D target = new() { Id = Rlgl.LoadFramebuffer(), Texture = new() { Id = Rlgl.LoadTextureDepth(Size, Size, false), Width = Size, Height = Size } };

    public ShadowMap() => Rlgl.FramebufferAttach(target.Id, target.Texture.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);

    public uint Texture => target.Texture.Id;
    public bool IsEmpty { get; private set; } = true;
    /// <summary>From the world into the map, with depths from 0 to 1.</summary>
    public Matrix4x4 View { get; private set; }

    /// <summary>Looks at all bodies from the light's direction.</summary>
    public void Draw(Pass pass, Light light, IReadOnlyList<(Vector3 Middle, float Radius)> bodies, Action draw)
    {
        IsEmpty = bodies.Count == 0;
        if (IsEmpty) return;
        var turn = Matrix4x4.CreateLookToLeftHanded(default, light.Object.Forward, MathF.Abs(light.Object.Forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (middle, radius) in bodies)
        {
            var seen = Vector3.Transform(middle, turn);
            (low, high) = (Vector3.Min(low, seen - new Vector3(radius)), Vector3.Max(high, seen + new Vector3(radius)));
        }
        var width = MathF.Pow(Growth, MathF.Ceiling(MathF.Log(Math.Max(high.X - low.X, high.Y - low.Y), Growth)));
        // A whole number of texels from the world's middle, or the edges would crawl.
        var texel = width / Size;
        var (x, y) = (MathF.Round((low.X + high.X) / 2 / texel) * texel, MathF.Round((low.Y + high.Y) / 2 / texel) * texel);
        var projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(x - width / 2, x + width / 2, y - width / 2, y + width / 2, low.Z - 1, low.Z - 1 + Depth);
        View = turn * projection;

        BeginTextureMode(target);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        pass.Begin(turn, projection, Depth, isShadow: true);
        draw();
        Rlgl.DisableDepthTest();
        EndTextureMode();
    }
}
