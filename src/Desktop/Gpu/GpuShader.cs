using System.Text;

namespace Desktop.Gpu;

/// <summary>A shader on the graphics card, with the places of its values.</summary>
sealed unsafe class GpuShader
{
    public readonly record struct Slot(Uniform Uniform, int Location, int Unit);

    /// <summary>The texture unit of the shadow map. Those of materials are counted from 0.</summary>
    public const int ShadowUnit = 7;
    const int VertexStage = 0x8B31, PixelStage = 0x8B30;

    static readonly Dictionary<(string, int, bool), GpuShader> all = [];
    /// <summary>Of the shaders in <see cref="all"/>.</summary>
    static ShadowKind shadowKind;

    readonly uint id;
    readonly Dictionary<string, int> locations = [];

    public string Name { get; }
    /// <summary>What materials set.</summary>
    public Slot[] Values { get; }
    /// <summary>The number of the pass whose values were last sent to this shader.</summary>
    public int PassNumber { get; set; }
    /// <summary>The material whose values were last sent to this shader.</summary>
    public (Material? Material, int Version, int Globals) Wears { get; set; }
    public int Place { get; }
    public int Bones { get; }
    public int Expression { get; }

    public static GpuShader Find(string name, int bones, bool isFar)
    {
        if (shadowKind != Rendering.Shadows) ForgetAll();
        var kind = (name, bones, isFar);
        return all.TryGetValue(kind, out var shader) ? shader : all[kind] = new(name, bones, isFar);
    }

    /// <summary>For another quality. A driver may keep more than a megabyte for each, so the old ones go.</summary>
    static void ForgetAll()
    {
        foreach (var shader in all.Values) Rlgl.UnloadShaderProgram(shader.id);
        all.Clear();
        shadowKind = Rendering.Shadows;
    }

    GpuShader(string name, int bones, bool isFar)
    {
        Name = name;
        var corners = ShaderSource.Corners(name, bones);
        var pixels = ShaderSource.Pixels(name, shadowKind, isFar);
        id = Link(Compile(corners, VertexStage, $"{name}.vert"), Compile(pixels, PixelStage, $"{name}.frag"));
        var uniforms = ShaderSource.Uniforms(corners + pixels).ToList();
        foreach (var uniform in uniforms) locations[uniform.Name] = Locate(uniform.Name);
        Place = this["place"];
        Bones = this["bones"];
        Expression = this["expression"];
        Use();
        Values = [.. SlotsOf(uniforms)];
        SetUnit(this["shadowMap"], ShadowUnit);
    }

    /// <summary>Each texture that the shader really uses gets a unit of its own.</summary>
    IEnumerable<Slot> SlotsOf(List<Uniform> uniforms)
    {
        var unit = 0;
        foreach (var uniform in uniforms.Where(uniform => uniform.IsMaterials && this[uniform.Name] >= 0))
        {
            yield return new(uniform, this[uniform.Name], unit);
            if (uniform.IsTexture) SetUnit(this[uniform.Name], unit++);
        }
    }

    /// <summary>Where a value belongs, or -1 when the shader has no use for it.</summary>
    public int this[string uniform] => locations.GetValueOrDefault(uniform, -1);

    int Locate(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    static uint Compile(string source, int stage, string file)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(source + '\0'))
        {
            var part = Rlgl.CompileShader((sbyte*)text, stage);
            if (part != 0) return part;
            throw new ContentException($"the graphics driver refuses the shader {file}: {NativeLog.LastWarning}");
        }
    }

    uint Link(uint corners, uint pixels)
    {
        var program = Rlgl.LoadShaderProgram(corners, pixels);
        Gl.DeleteParts(program, corners, pixels);
        if (program != 0) return program;
        throw new ContentException($"the graphics driver cannot join the two parts of the shader {Name}: {NativeLog.LastWarning}");
    }

    public void Use() => Rlgl.EnableShader(id);

    public static void Set(int location, float value) => Set(location, &value, ShaderUniformDataType.Float);
    public static void Set(int location, Vector2 value) => Set(location, &value, ShaderUniformDataType.Vec2);
    public static void Set(int location, Vector3 value) => Set(location, &value, ShaderUniformDataType.Vec3);

    /// <summary>As many of its numbers as the shader's kind of value has.</summary>
    public static void Set(int location, Vector4 value, string kind) => Set(location, &value, kind switch
    {
        "float" => ShaderUniformDataType.Float,
        "vec2" => ShaderUniformDataType.Vec2,
        "vec3" => ShaderUniformDataType.Vec3,
        _ => ShaderUniformDataType.Vec4,
    });

    public static void Set(int location, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Set(location, first, ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>In shaders, as here, the point comes first: "point * matrix".</summary>
    public static void Set(int location, in Matrix4x4 matrix)
    {
        if (location >= 0) Rlgl.SetUniformMatrix(location, matrix);
    }

    static void SetUnit(int location, int unit) => Set(location, &unit, ShaderUniformDataType.Int);

    static void Set(int location, void* value, ShaderUniformDataType type, int count = 1)
    {
        if (location >= 0) Rlgl.SetUniform(location, value, (int)type, count);
    }
}
