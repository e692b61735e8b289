namespace Game.Presentation;

/// <summary>A short way to destroy the children of an object.</summary>
public static class TransformExtensions
{
    /// <summary>They are gone from the object at once, and end with the frame.</summary>
    public static void DestroyAllChildren(this SceneObject t) => t.Clear();
}
