namespace Desktop.Space;

/// <summary>Draws what stands in space, as each camera sees it.</summary>
sealed class SpaceRenderer : IDrawing
{
    /// <summary>Metres from the camera beyond which nothing throws a shadow, and how far a shadow may reach into the picture.</summary>
    const float ShadowDistance = 90, ShadowReach = 4;
    /// <summary>Machines that can do no more than this get no shadows.</summary>
    const int PlainShaders = 320;

    readonly Painter painter;
    readonly CardTextures textures;
    readonly Pass pass;
    readonly Dictionary<Type, Drawer> drawers;
    readonly SkyDrawer sky = new();
    readonly List<Drawable> seen = [], casters = [];
    readonly List<(Vector3, float)> bodies = [];
    readonly Comparison<Drawable> inOrder;
    readonly Action drawCasters;
    ShadowMap? shadows;

    public SpaceRenderer(Painter painter)
    {
        this.painter = painter;
        textures = new(painter);
        pass = new(textures);
        var meshes = new Copies<Mesh, CardMesh>(mesh => mesh.Version, CardMesh.Of, mesh => mesh.Free());
        var ribbons = new Ribbons();
        drawers = new()
        {
            [typeof(Model)] = new ModelDrawer(meshes), [typeof(SkinnedModel)] = new BodyDrawer(meshes),
            [typeof(Line)] = new LineDrawer(ribbons), [typeof(Trail)] = new LineDrawer(ribbons), [typeof(Particles)] = new ParticleDrawer(ribbons),
        };
        // What is solid hides what is behind it, so the nearest comes first; what can be seen through needs its background.
        inOrder = (a, b) => a.Material.Order != b.Material.Order ? a.Material.Order.CompareTo(b.Material.Order) : a.Material.Order > 0 ? Distance(b).CompareTo(Distance(a)) : Distance(a).CompareTo(Distance(b));
        drawCasters = () => { foreach (var thing in casters) drawers[thing.GetType()].Draw(thing, pass); };
        Drawing.Now = this;
    }

    float Distance(Drawable thing) => Vector3.DistanceSquared(thing.Object.Position, pass.Eye);

    /// <summary>All cameras that are on. Those without a target of their own share the window's.</summary>
    public void Draw(RenderTexture2D window)
    {
        var isFirst = true;
        foreach (var camera in Camera.Shown)
            if (camera.Target is { } target) Draw(camera, textures.TargetOf(target), isFirst: true);
            else { Draw(camera, window, isFirst); isFirst = false; }
        if (!isFirst) return;
        BeginTextureMode(window);
        ClearBackground(new(0, 0, 0, 255));
        EndTextureMode();
    }

    public void Draw(Camera camera) => Draw(camera, textures.TargetOf(camera.Target!), isFirst: true);

    public SKImage? ImageOf(Texture texture, GRRecordingContext? context) =>
        context is null ? null : painter.ImageOf(textures.Of(texture), texture.Width, texture.Height, isUpsideDown: texture is CameraTexture);

    void Draw(Camera camera, RenderTexture2D target, bool isFirst)
    {
        var (view, projection) = (camera.View, camera.Projection);
        DrawShadows(camera, view, projection);
        pass.Begin(view, projection, camera.Far);
        Look(camera);
        BeginTextureMode(target);
        Clear(camera, isFirst);
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        var isClear = false;
        foreach (var thing in seen)
        {
            if (!isClear && thing.Material.Order > 0)
            {
                // From here on things let through what is behind them.
                isClear = true;
                Rlgl.EnableColorBlend();
                Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
                Rlgl.DisableDepthMask();
            }
            drawers[thing.GetType()].Draw(thing, pass);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableDepthTest();
        EndTextureMode();
    }

    void Clear(Camera camera, bool isFirst)
    {
        var color = camera.Behind == Background.Color ? camera.Color : SKColor.Empty;
        if (isFirst || camera.Behind != Background.Nothing) ClearBackground(new(color.Red, color.Green, color.Blue, color.Alpha));
        if (camera.Behind == Background.Sky) sky.Draw(pass);
    }

    /// <summary>What is in the picture: first what is solid, then what can be seen through, from back to front.</summary>
    void Look(Camera camera)
    {
        seen.Clear();
        pass.Prepare(Material.Globals);
        pass.Prepare(Air.Sky);
        foreach (var thing in Drawable.Shown)
        {
            if (!camera.Shows(thing.Object.Layer)) continue;
            var (middle, radius) = drawers[thing.GetType()].Around(thing);
            if (radius <= 0 || !pass.Sees(middle, radius)) continue;
            seen.Add(thing);
            foreach (var material in thing.Materials) pass.Prepare(material);
        }
        seen.Sort(inOrder);
    }

    void DrawShadows(Camera camera, Matrix4x4 view, Matrix4x4 projection)
    {
        pass.Shadows = null;
        if (Rendering.ShaderCeiling <= PlainShaders || Light.MainOrNone is not { Shadows: > 0 } light) return;
        pass.Begin(view, projection, ShadowDistance);
        casters.Clear();
        bodies.Clear();
        foreach (var thing in Drawable.Shown)
        {
            if (!thing.CastsShadow || !camera.Shows(thing.Object.Layer)) continue;
            var around = drawers[thing.GetType()].Around(thing);
            if (around.Radius <= 0 || !pass.Sees(around.Middle, around.Radius + ShadowReach)) continue;
            casters.Add(thing);
            bodies.Add(around);
        }
        pass.Shadows = shadows ??= new();
        shadows.Draw(pass, light, bodies, drawCasters);
    }
}
