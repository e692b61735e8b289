namespace Desktop.Space;

/// <summary>The scene as the light sees it: what it does not see lies in the shadow.</summary>
sealed class ShadowMap
{
    /// <summary>Metres from the camera beyond which nothing throws a shadow, and how far a shadow may reach into the picture.</summary>
    const float Distance = 70, Reach = 1.5f;
    /// <summary>Metres from the light's side of the area to the other.</summary>
    const float Depth = 120;
    /// <summary>The area grows in steps of this share, so that edges stay still while bodies move.</summary>
    const float Growth = 1.25f;
    /// <summary>Metres over which a soft shadow fades, unless the map's texels are larger.</summary>
    const float SoftEdge = 0.022f;

    readonly List<Placed> casters = [];
    RenderTexture2D target;

    public uint Texture => target.Texture.Id;
    /// <summary>How dark the shadows of this picture are. 0 when there are none.</summary>
    public float Darkness { get; private set; }
    /// <summary>From the world into the map, with depths from 0 to 1.</summary>
    public Matrix4x4 View { get; private set; }
    /// <summary>The width of a soft edge, as a share of the map.</summary>
    public float Blur { get; private set; }

    /// <summary>Looks from the light's direction at all whose shadows the camera may see.</summary>
    public void Draw(Pass pass, List<Placed> things)
    {
        Darkness = 0;
        if (Rendering.Shadows == ShadowKind.None) return;
        Resize(Rendering.ShadowMapSize);
        if (pass.Lighting is not null || Light.MainOrNone is not { Shadows: > 0 } light) return;
        FindCasters(pass, things);
        if (casters.Count == 0) return;
        Darkness = light.Shadows;
        var forward = light.Object.Forward;
        var turn = Matrix4x4.CreateLookToLeftHanded(default, forward, MathF.Abs(forward.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        View = turn * FitAroundCasters(turn);
        pass.LookFromLight(View);
        DrawCasters(pass);
        pass.LookFromCamera();
    }

    void FindCasters(Pass pass, List<Placed> things)
    {
        casters.Clear();
        foreach (var placed in things)
        {
            if (!placed.Thing.CastsShadow || Vector3.Distance(placed.Middle, pass.Eye) > Distance) continue;
            if (pass.Sees(placed.Middle, placed.Radius + Reach)) casters.Add(placed);
        }
    }

    Matrix4x4 FitAroundCasters(Matrix4x4 turn)
    {
        var extent = new Extent();
        foreach (var caster in casters) extent.Add(Vector3.Transform(caster.Middle, turn), caster.Radius);
        var size = extent.High - extent.Low;
        var width = MathF.Pow(Growth, MathF.Ceiling(MathF.Log(Math.Max(size.X, size.Y), Growth)));
        var texel = width / target.Texture.Width;
        Blur = Math.Max(SoftEdge, texel * 0.8f) / width;
        // A whole number of texels from the world's middle, or the edges would crawl.
        var left = MathF.Round(extent.Middle.X / texel) * texel - width / 2;
        var bottom = MathF.Round(extent.Middle.Y / texel) * texel - width / 2;
        var near = extent.Low.Z;
        return Matrix4x4.CreateOrthographicOffCenterLeftHanded(left, left + width, bottom, bottom + width, near, near + Depth);
    }

    void DrawCasters(Pass pass)
    {
        BeginTextureMode(target);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        foreach (var caster in casters) caster.Draw(pass);
        Rlgl.DisableDepthTest();
        EndTextureMode();
    }

    void Resize(int size)
    {
        if (target.Texture.Width == size) return;
        if (target.Id != 0) Rlgl.UnloadFramebuffer(target.Id);
        CardLoad.Bytes += sizeof(float) * (size * size - target.Texture.Width * target.Texture.Width);
        var depths = new Texture2D { Id = Rlgl.LoadTextureDepth(size, size, useRenderBuffer: false), Width = size, Height = size };
        target = new() { Id = Rlgl.LoadFramebuffer(), Texture = depths };
        Rlgl.FramebufferAttach(target.Id, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Gl.CompareDepths(Texture);
    }
}
