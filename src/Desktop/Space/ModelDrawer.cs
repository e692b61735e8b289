namespace Desktop.Space;

/// <summary>Draws models where their objects are.</summary>
sealed class ModelDrawer(Copies<Mesh, CardMesh> meshes) : Drawer<Model>
{
    protected override (Vector3 Middle, float Radius) Around(Model thing)
    {
        if (thing.Mesh is not { } mesh) return default;
        var place = thing.Object.DrawnPlace;
        var widest = MathF.Sqrt(MathF.Max(Length(place.M11, place.M12, place.M13), MathF.Max(Length(place.M21, place.M22, place.M23), Length(place.M31, place.M32, place.M33))));
        return (Vector3.Transform(mesh.Around.Middle, place), mesh.Around.Radius * widest);

        static float Length(float x, float y, float z) => x * x + y * y + z * z;
    }

    protected override void Draw(Model thing, Pass pass)
    {
        if (thing.Mesh is not { } mesh) return;
        var card = meshes.Of(mesh);
        for (var slot = 0; slot < card.Slots; slot++)
        {
            var shader = pass.Wear(thing.Materials[Math.Min(slot, thing.Materials.Length - 1)], isSkinned: false);
            CardShader.Set(shader.Place, thing.Object.DrawnPlace);
            card.Draw(slot);
        }
    }
}
