namespace Desktop.Space;

/// <summary>One drawing of the scene from one place: what all shaders have in common in it.</summary>
sealed class Pass(CardTextures textures, ShadowMap shadows)
{
    /// <summary>System.Numerics makes depths from 0 to 1, OpenGL wants -1 to 1.</summary>
    static readonly Matrix4x4 depthRange = Matrix4x4.Identity with { M33 = 2, M43 = -1 };
    static readonly Vector2 noFog = new(1e8f, 2e8f);

    int number;
    Matrix4x4 view;
    Frustum sight;
    Vector2 pictureSize;

    public Vector3 Eye { get; private set; }
    public Vector3 Ahead { get; private set; }
    /// <summary>Only depth counts: all things wear the shadow's shader.</summary>
    public bool IsShadow { get; private set; }
    /// <summary>How high a thing of one metre is at one metre's distance, as a share of the picture.</summary>
    public float Magnification { get; private set; }

    /// <param name="size">Of the picture, in pixels.</param>
    public void Begin(Matrix4x4 camera, Matrix4x4 projection, Vector2 size)
    {
        number++;
        IsShadow = false;
        pictureSize = size;
        view = camera * projection * depthRange;
        sight = new(camera * projection);
        Matrix4x4.Invert(camera, out var place);
        Eye = place.Translation;
        Ahead = Vector3.Normalize(place.Z.AsVector3());
        Magnification = projection.M22 / 2;
    }

    public void BeginShadows(Matrix4x4 light, Matrix4x4 projection)
    {
        Begin(light, projection, Vector2.One);
        IsShadow = true;
    }

    /// <summary>Whether a ball may be in the picture.</summary>
    public bool Sees(Vector3 middle, float radius) => sight.Touches(middle, radius);

    /// <summary>Paints textures that are new or have changed. It cannot be done while the scene is being drawn.</summary>
    public void Prepare(Material material)
    {
        foreach (var texture in material.Textures) textures.Of(texture);
    }

    /// <summary>Gets a material's shader ready for drawing.</summary>
    public CardShader Wear(Material material, bool isSkinned)
    {
        var shader = CardShader.Find(IsShadow ? "shadow" : material.Shader, isSkinned, Rendering.Shadows);
        shader.Use();
        if (shader.PassNumber != number) Introduce(shader);
        if (!IsShadow) Dress(shader, material);
        return shader;
    }

    void Introduce(CardShader shader)
    {
        shader.PassNumber = number;
        CardShader.Set(shader["view"], view);
        if (IsShadow) return;
        Matrix4x4.Invert(view, out var pixels);
        CardShader.Set(shader["pixels"], pixels);
        CardShader.Set(shader["eye"], Eye);
        CardShader.Set(shader["time"], Clock.Real);
        CardShader.Set(shader["gameTime"], Clock.Game);
        CardShader.Set(shader["lens"], new Vector3(Vector2.One / pictureSize, Air.Vignette));
        CardShader.Set(shader["fogColor"], Written(Air.FogColor));
        CardShader.Set(shader["fogRange"], Air.HasFog ? new(Air.FogStart, Air.FogEnd) : noFog);
        IntroduceLight(shader);
    }

    void IntroduceLight(CardShader shader)
    {
        var light = Light.MainOrNone;
        CardShader.Set(shader["sun"], light is null ? Vector3.UnitY : -light.Object.Forward);
        CardShader.Set(shader["sunLight"], light is null ? default : Linear(light.Color) * light.Strength);
        CardShader.Set(shader["skyLight"], Linear(Air.SkyLight));
        CardShader.Set(shader["groundLight"], Linear(Air.GroundLight));
        CardShader.Set(shader["shadows"], shadows.Darkness);
        CardShader.Set(shader["shadowBlur"], shadows.Blur);
        CardShader.Set(shader["shadowView"], shadows.View);
        Bind(CardShader.ShadowUnit, shadows.Texture);
    }

    /// <summary>A material's own values, else those that count for all, else the shader's. Textures belong to no shader: they are always set.</summary>
    void Dress(CardShader shader, Material material)
    {
        var wears = (material, material.Version, Material.Globals.Version);
        var hasNumbers = shader.Wears == wears;
        shader.Wears = wears;
        foreach (var (uniform, location, unit) in shader.Values)
        {
            if (uniform.IsTexture) Bind(unit, textures.Of(material.Texture(uniform.Name)));
            else if (!hasNumbers) CardShader.Set(location, material.Vector(uniform.Name, uniform.Default), uniform.Kind);
        }
    }

    static void Bind(int unit, uint texture)
    {
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture(texture);
    }

    static Vector3 Written(SKColor color) => new Vector3(color.Red, color.Green, color.Blue) / 255;

    /// <summary>Colours are added as light, not as they are written.</summary>
    static Vector3 Linear(SKColor color) => Written(color) * Written(color);
}
