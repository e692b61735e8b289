namespace Desktop.Space;

/// <summary>
/// Draws models where their objects are. Slots out of sight are left out, and neighbours with one material are drawn together.
/// </summary>
sealed class ModelDrawer(Copies<Mesh, GpuMesh> meshes) : Drawer<Model>
{
    protected override (Vector3 Middle, float Radius) Around(Model thing) =>
        thing.Mesh is { } mesh ? InWorld(mesh.Around, thing.Object.DrawnPlace) : default;

    protected override void Draw(Model thing, Pass pass)
    {
        var mesh = thing.Mesh!;
        var card = meshes.Of(mesh);
        var place = thing.Object.DrawnPlace;
        for (var slot = 0; slot < card.Slots; slot++)
        {
            if (!IsSeen(slot)) continue;
            var first = slot;
            var material = thing.MaterialOf(slot);
            while (slot + 1 < card.Slots && thing.MaterialOf(slot + 1) == material && IsSeen(slot + 1)) slot++;
            GpuShader.Set(pass.Wear(material).Place, place);
            card.Draw(first, slot);
        }

        bool IsSeen(int slot)
        {
            if (card.Slots == 1) return true;
            var (middle, radius) = InWorld(mesh.AroundSlot(slot), place);
            return pass.Sees(middle, radius);
        }
    }

    static (Vector3 Middle, float Radius) InWorld((Vector3 Middle, float Radius) around, Matrix4x4 place)
    {
        var widest = Math.Max(place.X.LengthSquared(), Math.Max(place.Y.LengthSquared(), place.Z.LengthSquared()));
        return (Vector3.Transform(around.Middle, place), around.Radius * MathF.Sqrt(widest));
    }
}
