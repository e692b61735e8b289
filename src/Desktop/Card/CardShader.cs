using System.Text;

namespace Desktop.Card;

/// <summary>A shader on the graphics card, with the places of its values.</summary>
sealed unsafe class CardShader
{
    public readonly record struct Slot(Uniform Uniform, int Location, int Unit);

    /// <summary>The texture unit of the shadow map. Those of materials are counted from 0.</summary>
    public const int ShadowUnit = 7;
    const int VertexStage = 0x8B31, PixelStage = 0x8B30;

    static readonly Dictionary<(string, bool), CardShader> all = [];

    readonly uint id;
    readonly Dictionary<string, int> locations = [];

    public string Name { get; }
    /// <summary>What materials set.</summary>
    public Slot[] Values { get; }
    /// <summary>The pass whose values it has.</summary>
    public int PassNumber { get; set; }
    /// <summary>The material whose values it has.</summary>
    public (Material? Material, int Version, int Globals) Wears { get; set; }
    public int Place { get; }
    public int Bones { get; }

    public static CardShader Find(string name, bool isSkinned) =>
        all.TryGetValue((name, isSkinned), out var shader) ? shader : all[(name, isSkinned)] = new(name, isSkinned);

    /// <summary>Without corners of its own a shader takes those of all models.</summary>
    CardShader(string name, bool isSkinned)
    {
        Name = name;
        string[] switches = isSkinned ? ["SKINNED"] : [];
        var corners = ShaderSource.Read(ShaderSource.Exists($"{name}.vert") ? $"{name}.vert" : "model.vert", switches);
        var pixels = ShaderSource.Read($"{name}.frag", switches);
        id = Link(Compile(corners, VertexStage, $"{name}.vert"), Compile(pixels, PixelStage, $"{name}.frag"));
        var unit = 0;
        var uniforms = ShaderSource.Uniforms(corners + pixels).DistinctBy(uniform => uniform.Name).ToList();
        foreach (var uniform in uniforms) locations[uniform.Name] = Locate(uniform.Name);
        Values = [.. uniforms.Where(uniform => uniform.IsMaterials && locations[uniform.Name] >= 0).Select(uniform => new Slot(uniform, locations[uniform.Name], uniform.IsTexture ? unit++ : -1))];
        (Place, Bones) = (this["place"], this["bones"]);
        Use();
        foreach (var value in Values) if (value.Unit >= 0) Set(value.Location, value.Unit);
        Set(this["shadowMap"], ShadowUnit);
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
            return part != 0 ? part : throw new ContentException($"the graphics driver refuses the shader {file}: {NativeLog.LastWarning}");
        }
    }

    uint Link(uint corners, uint pixels)
    {
        var program = Rlgl.LoadShaderProgram(corners, pixels);
        return program != 0 ? program : throw new ContentException($"the graphics driver cannot join the two parts of the shader {Name}: {NativeLog.LastWarning}");
    }

    public void Use() => Rlgl.EnableShader(id);

    public static void Set(int location, int value) { if (location >= 0) Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Int, 1); }
    public static void Set(int location, Vector4 value, string kind = "vec4")
    {
        if (location < 0) return;
        var type = kind switch { "float" => ShaderUniformDataType.Float, "vec2" => ShaderUniformDataType.Vec2, "vec3" => ShaderUniformDataType.Vec3, _ => ShaderUniformDataType.Vec4 };
        Rlgl.SetUniform(location, &value, (int)type, 1);
    }
    public static void Set(int location, Vector3 value) => Set(location, new Vector4(value, 0), "vec3");
    public static void Set(int location, ReadOnlySpan<Vector4> values)
    {
        if (location < 0) return;
        fixed (Vector4* first = values) Rlgl.SetUniform(location, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }
    /// <summary>In shaders, as here, the point comes first: "point * matrix".</summary>
    public static void Set(int location, in Matrix4x4 matrix) { if (location >= 0) Rlgl.SetUniformMatrix(location, matrix); }
}
