namespace Forge.Sculpting;

/// <summary>Sculpts pieces and writes them as mesh files, with as many levels of detail as they ask for.</summary>
static class Foundry
{
    /// <param name="meshes">The pieces of each mesh, slot by slot.</param>
    public static void Write(IReadOnlyList<KeyValuePair<string, Piece[][]>> meshes)
    {
        var pieces = meshes.SelectMany(mesh => mesh.Value).SelectMany(slot => slot).Distinct();
        var sculptures = pieces.AsParallel().Select(piece => KeyValuePair.Create(piece, piece.Sculpt())).ToDictionary();
        Parallel.ForEach(meshes, mesh =>
            Storage.WriteSafely(MeshFile.PathOf(mesh.Key), MeshFile.Write(Cast(mesh.Key, mesh.Value, sculptures, level: 0))));
    }

    static Mesh Cast(string name, Piece[][] slots, Dictionary<Piece, Sculpture[]> sculptures, int level)
    {
        var mould = new Mould(level);
        foreach (var slot in slots)
        {
            mould.NextSlot();
            foreach (var piece in slot) mould.Add(piece, sculptures[piece][level]);
        }
        var isCoarsest = level == slots[0][0].Triangles.Length - 1;
        return mould.ToMesh(name, isCoarsest ? null : Cast(name, slots, sculptures, level + 1));
    }
}
