namespace Desktop.Space;

/// <summary>One drawing of the scene from one place: what all shaders have in common in it.</summary>
sealed class Pass(CardTextures textures)
{
    /// <summary>System.Numerics makes depths from 0 to 1, OpenGL wants -1 to 1.</summary>
    static readonly Matrix4x4 depthRange = Matrix4x4.Identity with { M33 = 2, M43 = -1 };

    static int number;

    Matrix4x4 view, pixels;
    float farthest;

    public Vector3 Eye { get; private set; }
    public Vector3 Ahead { get; private set; }
    /// <summary>Only depth counts: all things wear the shadow's shader.</summary>
    public bool IsShadow { get; private set; }
    public ShadowMap? Shadows { get; set; }
    /// <summary>How high a thing of one metre is at one metre's distance, as a share of the picture.</summary>
    public float Magnification { get; private set; }

    public void Begin(Matrix4x4 view, Matrix4x4 projection, float farthest, bool isShadow = false)
    {
        number++;
        (this.view, this.farthest, IsShadow) = (view * projection * depthRange, farthest, isShadow);
        Matrix4x4.Invert(view, out var back);
        Matrix4x4.Invert(this.view, out pixels);
        (Eye, Ahead, Magnification) = (back.Translation, Vector3.Normalize(new(back.M31, back.M32, back.M33)), projection.M22 / 2);
    }

    /// <summary>From the world into the picture, with OpenGL's depth.</summary>
    public Matrix4x4 View => view;

    /// <summary>Whether a ball may be in the picture.</summary>
    public bool Sees(Vector3 middle, float radius)
    {
        var ahead = Vector3.Dot(middle - Eye, Ahead);
        if (IsShadow) return true;
        if (ahead < -radius || ahead > farthest + radius) return false;
        var seen = Vector4.Transform(new Vector4(middle, 1), view);
        var reach = Math.Max(seen.W, 0) + radius * 2.5f * Math.Max(1, Magnification);
        return MathF.Abs(seen.X) < reach && MathF.Abs(seen.Y) < reach;
    }

    /// <summary>Paints textures that are new or have changed. It cannot be done while the scene is being drawn.</summary>
    public void Prepare(Material material)
    {
        foreach (var texture in material.Textures) textures.Of(texture);
    }

    /// <summary>Gets a material's shader ready for drawing.</summary>
    public CardShader Wear(Material material, bool isSkinned)
    {
        var shader = CardShader.Find(IsShadow ? "shadow" : material.Shader, isSkinned);
        shader.Use();
        if (shader.PassNumber != number) Introduce(shader);
        if (!IsShadow) Dress(shader, material);
        return shader;
    }

    void Introduce(CardShader shader)
    {
        (shader.PassNumber, shader.Wears) = (number, default);
        CardShader.Set(shader["view"], view);
        if (IsShadow) return;
        CardShader.Set(shader["eye"], Eye);
        CardShader.Set(shader["pixels"], pixels);
        CardShader.Set(shader["time"], new(Clock.Real), "float");
        var light = Light.MainOrNone;
        CardShader.Set(shader["sun"], light is null ? Vector3.UnitY : -light.Object.Forward);
        CardShader.Set(shader["sunLight"], light is null ? default : Linear(light.Color) * light.Strength);
        CardShader.Set(shader["skyLight"], Linear(Air.SkyLight));
        CardShader.Set(shader["groundLight"], Linear(Air.GroundLight));
        CardShader.Set(shader["fogColor"], new Vector3(Air.FogColor.Red, Air.FogColor.Green, Air.FogColor.Blue) / 255);
        CardShader.Set(shader["fogRange"], Air.HasFog ? new(Air.FogStart, Air.FogEnd, 0, 0) : new(1e8f, 2e8f, 0, 0), "vec2");
        var hasShadows = Shadows is { IsEmpty: false } && light is not null;
        CardShader.Set(shader["shadows"], new(hasShadows ? light!.Shadows : 0), "float");
        if (hasShadows) CardShader.Set(shader["shadowView"], Shadows!.View);
        Bind(CardShader.ShadowUnit, hasShadows ? Shadows!.Texture : Rlgl.GetTextureIdDefault());
    }

    /// <summary>A material's own values, else those that count for all, else the shader's.</summary>
    void Dress(CardShader shader, Material material)
    {
        var wears = (material, material.Version, Material.Globals.Version);
        if (shader.Wears == wears) { foreach (var value in shader.Values) if (value.Unit >= 0) Bind(value.Unit, textures.Of(material.Texture(value.Uniform.Name))); return; }
        shader.Wears = wears;
        foreach (var (uniform, location, unit) in shader.Values)
            if (unit >= 0) Bind(unit, textures.Of(material.Texture(uniform.Name)));
            else CardShader.Set(location, material.Has(uniform.Name) || Material.Globals.Has(uniform.Name) ? material.Vector(uniform.Name) : uniform.Default, uniform.Kind);
    }

    static void Bind(int unit, uint texture)
    {
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture(texture);
    }

    /// <summary>Colours are added as light, not as they are written.</summary>
    static Vector3 Linear(SKColor color)
    {
        var written = new Vector3(color.Red, color.Green, color.Blue) / 255;
        return written * written;
    }
}
