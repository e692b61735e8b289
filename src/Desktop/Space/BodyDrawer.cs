namespace Desktop.Space;

/// <summary>Draws bodies that bend with their bones.</summary>
sealed class BodyDrawer(Copies<Mesh, CardMesh> meshes) : Drawer<SkinnedModel>
{
    /// <summary>The shaders have room for this many bones, with three rows each.</summary>
    const int MostBones = 64;
    /// <summary>Metres around the first bone that a footballer's boots and hands may reach.</summary>
    const float Reach = 1.5f;
    const float Height = 1.8f;

    /// <summary>For each level of detail but the coarsest: the share of the picture's height that a body must fill to be worth it.</summary>
    static readonly float[] leastHeights = [0.7f, 0.17f, 0.06f];

    readonly Vector4[] rows = new Vector4[MostBones * 3];

    protected override (Vector3 Middle, float Radius) Around(SkinnedModel thing) => (Vector3.Transform(thing.Bones[0].Translation, thing.Root.DrawnPlace), Reach);

    protected override void Draw(SkinnedModel thing, Pass pass)
    {
        if (thing.Mesh is not { } mesh) return;
        mesh = DetailFor(mesh, thing, pass);
        var count = Fill(mesh, thing);
        var card = meshes.Of(mesh);
        for (var slot = 0; slot < card.Slots; slot++)
        {
            var shader = pass.Wear(thing.Materials[Math.Min(slot, thing.Materials.Length - 1)], isSkinned: true);
            CardShader.Set(shader.Bones, rows.AsSpan(0, count * 3));
            card.Draw(slot);
        }
    }

    static Mesh DetailFor(Mesh mesh, SkinnedModel thing, Pass pass)
    {
        if (pass.IsShadow) { while (mesh.Coarser is { } coarser) mesh = coarser; return mesh; }
        var height = Height * pass.Magnification / Math.Max(0.1f, Vector3.Distance(thing.Root.Position, pass.Eye));
        for (var level = 0; level < leastHeights.Length && mesh.Coarser is { } coarser; level++)
            if (level < Rendering.FinestDetail || height * Rendering.DetailBias < leastHeights[level]) mesh = coarser;
        return mesh;
    }

    int Fill(Mesh mesh, SkinnedModel thing)
    {
        var bones = thing.Bones;
        var place = thing.Root.DrawnPlace;
        var count = Math.Min(Math.Min(mesh.Rest.Length, bones.Length), MostBones);
        for (var i = 0; i < count; i++)
        {
            var bone = mesh.Rest[i] * bones[i] * place;
            rows[i * 3] = new(bone.M11, bone.M21, bone.M31, bone.M41);
            rows[i * 3 + 1] = new(bone.M12, bone.M22, bone.M32, bone.M42);
            rows[i * 3 + 2] = new(bone.M13, bone.M23, bone.M33, bone.M43);
        }
        return count;
    }
}
