namespace Engine.Space;

/// <summary>Shows a mesh where its object is.</summary>
public class Model : Drawable
{
    public Mesh? Mesh { get; set; }
}

/// <summary>Shows a mesh that bends with bones: a footballer, his hair, his boots. All parts of one body share its bones.</summary>
public sealed class SkinnedModel : Model
{
    /// <summary>Where each bone is in the world, in the order that the mesh numbers them. Whoever moves the body writes here.</summary>
    public Matrix4x4[] Bones { get; set; } = [];
}
