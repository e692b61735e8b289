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

    public override void Make() => Foundry.Write([.. Meshes()]);
}
