namespace Game.Characters;

/// <summary>All meshes are made for one skeleton, so an item fits a body as soon as it follows that body's animator.</summary>
static class Reskinning
{
    /// <summary>Returns the object of the container's first mesh, and destroys the rest. Without a mesh nothing happens.</summary>
    public static SceneObject? Move(SceneObject container, SceneObject parent, Animator? bones)
    {
        if (container.All<SkinnedModel>().FirstOrDefault() is not { } mesh) return null;
        var piece = parent.Add(mesh.Object);
        (piece.LocalPosition, piece.LocalRotation, piece.Scale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        piece.Layer = parent.Layer;
        mesh.Animator = bones;
        if (container != piece) container.DestroyNow();
        return piece;
    }
}
