using Forge.Sculpting;
using static Forge.Sculpting.Tailor;

namespace Forge.Recipes;

/// <summary>Sculpts the footballers' bodies, boots, hair and beards, each in four levels of detail from portrait to far away.</summary>
sealed class Footballers : Recipe
{
    public override IEnumerable<string> Sources =>
        ["tools/Forge/Sculpting", "tools/Forge/Recipes/Footballers.cs", "src/Engine/Animation/Skeleton.cs", "src/Engine/Space/MeshFile.cs"];

    /// <summary>The pieces of each mesh, slot by slot. A body has one slot for skin and one for the kit.</summary>
    static Dictionary<string, Piece[][]> Meshes()
    {
        var meshes = Barber.Styles.ToDictionary(style => style.Key, Piece[][] (style) => [[style.Value]]);
        meshes["Footballer"] = [[Face, Arms, Hands, Legs], [Shirts, Trunks, Socks]];
        meshes["Goalkeeper"] = [[Face, Legs], [Shirts, Trunks, Socks, LongSleeves, Gloves]];
        meshes["Boots"] = [[Boots]];
        return meshes;
    }

    public override void Make()
    {
        var meshes = Meshes();
        var pieces = meshes.Values.SelectMany(slots => slots).SelectMany(slot => slot).Distinct();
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
        var isCoarsest = level == Piece.Smoothing.Count - 1;
        return mould.ToMesh(name, isCoarsest ? null : Cast(name, slots, sculptures, level + 1));
    }
}
