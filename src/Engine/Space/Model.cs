namespace Engine.Space;

/// <summary>Shows a mesh where its object is.</summary>
public class Model : Drawable
{
    public Mesh? Mesh { get; set; }
}
