namespace Engine.Space;

/// <summary>A ribbon through points that always turns its broad side to the camera.</summary>
public class Line : Drawable
{
    /// <summary>In the world, or from its object when it is local.</summary>
    public List<Vector3> Points { get; } = [];
    public bool IsLocal { get; set; }
    /// <summary>Joins the last point to the first.</summary>
    public bool IsClosed { get; set; }
    /// <summary>Metres, at the first and the last point.</summary>
    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;
    public SKColor StartColor { get; set; } = SKColors.White;
    public SKColor EndColor { get; set; } = SKColors.White;

    public Line()
    {
        Material = Material.Stroke;
        CastsShadow = false;
    }
}
