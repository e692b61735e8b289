using Forge.Sculpting;

namespace Forge.Recipes;

/// <summary>Sculpts the avatar of the menus: his bare body, his kit, and all that content/tuning/Wardrobe.json lets him wear.</summary>
sealed class StreetClothes : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "tools/Forge/Sculpting", "tools/Forge/Recipes/StreetClothes.cs", "src/Engine/Animation/Skeleton.cs", "src/Engine/Space/MeshFile.cs",
    ];

    public override void Make() => Foundry.Write(
    [
        new("BareBody", BareBody.Slots()),
        new("Equipacion", [[Finest(Tailor.Shirts), Finest(Tailor.Socks)]]),
        new("NumeroTrasero", [[Finest(Tailor.Trunks)]]),
        .. Tops.Meshes(), .. Trousers.Meshes(), .. Cobbler.Meshes(), .. Hatter.Meshes(), .. Optician.Meshes(),
    ]);

    static Piece Finest(Piece piece) => piece with { Triangles = piece.Triangles[..1] };
}
