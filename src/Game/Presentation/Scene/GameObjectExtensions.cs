namespace Game.Presentation;

/// <summary>A short way to make a child object.</summary>
public static class GameObjectExtensions
{
    /// <summary>Makes an empty object, with the layer of its parent when it has one.</summary>
    public static SceneObject AddChildToGameObject(this SceneObject? parent, bool undo = false)
    {
        var child = new SceneObject { Name = "GameObject" };
        if (parent is null) return Scenes.Active.Add(child);
        child.Layer = parent.Layer;
        return parent.Add(child);
    }
}
