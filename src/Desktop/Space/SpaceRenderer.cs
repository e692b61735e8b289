namespace Desktop.Space;

/// <summary>Draws what stands in space, as each camera sees it: shadows, what is solid, the sky, and what can be seen through.</summary>
sealed class SpaceRenderer : IDrawing
{
    readonly Painter painter;
    readonly GpuTextures textures;
    readonly Pass pass;
    readonly Drawers drawers;
    readonly ContactShadows contactShadows;
    readonly SkyDrawer sky = new();
    readonly ShadowMap shadows = new();
    readonly SmoothCanvas windowCanvas = new(), textureCanvas = new();
    readonly HashSet<Camera> due = [];
    readonly List<Placed> all = [], seen = [];
    readonly Comparison<Placed> inOrder;
    /// <summary>What the window's cameras draw into, and whether any of them did.</summary>
    RenderTexture2D scene;
    bool hasScene;

    public SpaceRenderer(Painter painter)
    {
        var ribbons = new Ribbons();
        this.painter = painter;
        textures = new(painter);
        pass = new(textures, shadows);
        drawers = new(ribbons);
        contactShadows = new(ribbons);
        inOrder = Compare;
        Drawing.Now = this;
        Scenes.Released += FreeTextures;
    }

    /// <summary>The menu has no use for the stadium's 50 MB. What the next scene needs is painted when it is first drawn.</summary>
    void FreeTextures()
    {
        textures.FreePainted();
        FreeScene();
    }

    void FreeScene()
    {
        if (scene.Id != 0) GpuTextures.Free(scene);
        scene = default;
    }

    /// <summary>All cameras that are on. Those without a target of their own share the window's.</summary>
    public void Draw()
    {
        CardLoad.BeginPicture();
        hasScene = false;
        for (var i = 0; i < Camera.Shown.Count; i++)
        {
            var camera = Camera.Shown[i];
            if (camera.Target is null) DrawIntoScene(camera);
            else if (camera.Target.IsSeen) Draw(camera);
        }
        foreach (var camera in due) Draw(camera);
        due.Clear();
        if (hasScene) windowCanvas.Finish(scene);
    }

    /// <summary>Fills the window with what was drawn. A menu without a camera costs only a wipe.</summary>
    public void Show()
    {
        if (hasScene) Gl.Copy(scene, to: 0, (int)Window.Size.X, (int)Window.Size.Y);
        else ClearBackground(new(0, 0, 0, 255));
    }

    public void Draw(Camera camera)
    {
        var target = textures.TargetOf(camera.Target!);
        Draw(camera, textureCanvas.For(target), isFirst: true);
        textureCanvas.Finish(target);
    }

    public void DrawLater(Camera camera) => due.Add(camera);
    public void Prepare(Texture texture) => textures.Of(texture);

    public SKImage? ImageOf(Texture texture, SKCanvas canvas) =>
        painter.ImageOf(textures.CopyOf(texture), isUpsideDown: texture is CameraTexture, canvas);

    void DrawIntoScene(Camera camera)
    {
        FitScene();
        Draw(camera, windowCanvas.For(scene), isFirst: !hasScene);
        hasScene = true;
    }

    /// <summary>Quality changes how many pixels the scene has. The window stays as the player made it.</summary>
    void FitScene()
    {
        var size = Rendering.SceneSize(Window.Size);
        if (scene.Texture.Width == size.Width && scene.Texture.Height == size.Height) return;
        FreeScene();
        scene = GpuTextures.MakeTarget(size.Width, size.Height);
    }

    void Draw(Camera camera, RenderTexture2D target, bool isFirst)
    {
        drawers.Gather(camera, all);
        pass.Begin(camera, new(target.Texture.Width, target.Texture.Height));
        shadows.Draw(pass, all);
        Look();
        BeginTextureMode(target);
        Clear(camera, isFirst);
        DrawSolids(camera);
        DrawClearThings();
        RestoreState();
        EndTextureMode();
    }

    /// <summary>Lists what is in the picture in the order of drawing, and gets its textures ready.</summary>
    void Look()
    {
        seen.Clear();
        pass.Prepare(Material.Globals);
        pass.Prepare(Air.Sky);
        foreach (var placed in all)
        {
            if (!pass.Sees(placed.Middle, placed.Radius)) continue;
            seen.Add(placed);
            foreach (var material in placed.Thing.Materials) pass.Prepare(material);
        }
        seen.Sort(inOrder);
    }

    /// <summary>What is solid hides what is behind it, so the nearest comes first. What can be seen through needs its background.</summary>
    int Compare(Placed one, Placed other)
    {
        var byOrder = one.Thing.Material.Order.CompareTo(other.Thing.Material.Order);
        if (byOrder != 0) return byOrder;
        var byDistance = one.IsSolid ? FarSide(one).CompareTo(FarSide(other)) : Distance(other).CompareTo(Distance(one));
        return byDistance != 0 ? byDistance : one.Number.CompareTo(other.Number);
    }

    /// <summary>By their far sides, ground and stands come after all that stands on and in them.</summary>
    float FarSide(Placed placed) => Vector3.Distance(placed.Middle, pass.Eye) + placed.Radius;

    float Distance(Placed placed) => Vector3.DistanceSquared(placed.Thing.Object.Position, pass.Eye);

    static void Clear(Camera camera, bool isFirst)
    {
        var color = camera.Behind == Background.Color ? camera.Color : SKColor.Empty;
        if (isFirst || camera.Behind != Background.Nothing) ClearBackground(new(color.Red, color.Green, color.Blue, color.Alpha));
    }

    void DrawSolids(Camera camera)
    {
        Rlgl.EnableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        foreach (var placed in seen)
            if (placed.IsSolid) placed.Draw(pass);
        Rlgl.DisableDepthMask();
        if (camera.Behind == Background.Sky) sky.Draw(pass);
    }

    void DrawClearThings()
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        if (pass.Lighting is null) contactShadows.Draw(pass, seen);
        foreach (var placed in seen)
            if (!placed.IsSolid) placed.Draw(pass);
    }

    /// <summary>To what the window library takes for granted.</summary>
    static void RestoreState()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableDepthTest();
    }
}
