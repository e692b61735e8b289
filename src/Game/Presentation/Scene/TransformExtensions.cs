namespace Game.Presentation;

public static class TransformExtensions
{
    /// <summary>They are gone from the object at once, and end with the frame.</summary>
    public static void DestroyAllChildren(this SceneObject t) => t.Clear();
}
