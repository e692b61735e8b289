namespace Game.Characters;

/// <summary>One thing to wear: a mesh of tools/Forge/Sculpting, which bends with the footballers' bones.</summary>
public sealed class WardrobeItem
{
    /// <summary>Stands before the name of a worn item's object.</summary>
    public const string Prefix = "Item:";

    public string Name = "";
    /// <summary>Where the mesh is not called like the item.</summary>
    public string? Mesh;
    /// <summary>One for each slot of the mesh.</summary>
    public Material[] Materials = [];
    /// <summary>The parts of the body that are not drawn under it, for they might show through.</summary>
    public BodySlot[] Covers = [];
    /// <summary>For a hat that is two others worn together.</summary>
    public AccesoryCombination? Combination;

    /// <summary>A container with the mesh in it.</summary>
    public Template Template => field ??= new(Name, () =>
    {
        var container = new SceneObject(Name);
        container.Add(new SceneObject(Prefix + Name)).Add(new SkinnedModel { Mesh = MeshFile.Find(Mesh ?? Name), Materials = Materials });
        return container;
    });
}
