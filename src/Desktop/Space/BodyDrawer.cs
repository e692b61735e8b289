namespace Desktop.Space;

/// <summary>Draws bodies that bend with their bones, with no more detail than their size in the picture shows.</summary>
sealed class BodyDrawer(Copies<Mesh, GpuMesh> meshes) : Drawer<SkinnedModel>
{
    /// <summary>The shaders have room for this many bones, with three rows each.</summary>
    const int MostBones = 64;
    /// <summary>Metres around the first bone that a footballer's boots and hands may reach.</summary>
    const float Reach = 1.5f;
    const float Height = 1.8f;
    /// <summary>From this level of detail on, nobody can look into a sleeve, and boots and hair throw no shadow that shows.</summary>
    const int DistantLevel = 2;
    /// <summary>Shadows are this many levels coarser than their bodies.</summary>
    const int CoarserInShadow = 2;
    /// <summary>The radius in metres below which a mesh is a small part of a body.</summary>
    const float SmallPart = 0.4f;
    /// <summary>A part that fills less than this share of the picture's height, such as a distant moustache, is left out.</summary>
    const float LeastPartHeight = 0.008f;
    /// <summary>On a body that is fewer pixels high than this, eyes, crest and strands of hair are not worth painting.</summary>
    const float FarPixels = 190;

    /// <summary>
    /// For each level of detail but the coarsest: the share of the picture's height that a body must fill to be worth it.
    /// </summary>
    static readonly float[] leastHeights = [0.7f, 0.15f, 0.045f];

    readonly Vector4[] rows = new Vector4[MostBones * 3];

    protected override (Vector3 Middle, float Radius) Around(SkinnedModel thing) =>
        thing.Mesh is null ? default : (Vector3.Transform(thing.Bones[0].Translation, thing.Root.DrawnPlace), Reach);

    protected override void Draw(SkinnedModel thing, Pass pass)
    {
        var mesh = thing.Mesh!;
        var metre = pass.ShareOfMetreAt(thing.Root.Position) * Rendering.DetailBias;
        var level = LevelFor(metre * Height);
        var isDistant = level >= DistantLevel;
        if (pass.IsShadow && isDistant && mesh.Around.Radius < SmallPart) return;
        if (metre * mesh.Around.Radius * 2 < LeastPartHeight && mesh.Around.Radius < SmallPart) return;
        if (isDistant) Rlgl.EnableBackfaceCulling();
        DrawSlots(thing, mesh.AtLevel(pass.IsShadow ? level + CoarserInShadow : level), pass, isDistant ? Rendering.BonesForPoint : 4);
        Rlgl.DisableBackfaceCulling();
    }

    static int LevelFor(float height)
    {
        var level = Rendering.FinestDetail;
        while (level < leastHeights.Length && height < leastHeights[level]) level++;
        return level;
    }

    void DrawSlots(SkinnedModel thing, Mesh mesh, Pass pass, int bonesForPoint)
    {
        var bones = RowsOf(thing, mesh);
        var card = meshes.Of(mesh);
        if (pass.IsShadow)
        {
            GpuShader.Set(pass.Wear(thing.Material, bonesForPoint).Bones, bones);
            card.Draw(0, card.Slots - 1);
            return;
        }
        var isFar = Height * pass.ShareOfMetreAt(thing.Root.Position) * pass.HeightInPixels < FarPixels;
        for (var slot = 0; slot < card.Slots; slot++)
        {
            var shader = pass.Wear(thing.MaterialOf(slot), bonesForPoint, isFar);
            GpuShader.Set(shader.Bones, bones);
            GpuShader.Set(shader.Expression, thing.Face);
            card.Draw(slot);
        }
    }

    /// <summary>For each bone, three rows of the matrix that takes the mesh from its modelled shape into the world.</summary>
    ReadOnlySpan<Vector4> RowsOf(SkinnedModel thing, Mesh mesh)
    {
        var bones = thing.Bones;
        var place = thing.Root.DrawnPlace;
        var count = Math.Min(mesh.Rest.Length, bones.Length);
        for (var i = 0; i < count; i++)
        {
            var bone = Matrix4x4.Transpose(mesh.Rest[i] * bones[i] * place);
            rows[i * 3] = bone.X;
            rows[i * 3 + 1] = bone.Y;
            rows[i * 3 + 2] = bone.Z;
        }
        return rows.AsSpan(0, count * 3);
    }
}
