namespace Game.Characters;

/// <summary>Points its camera at an item, from as far away as makes the item fill an icon.</summary>
public sealed class CameraItemsShot : Component
{
    public SceneObject Target = null!;
    /// <summary>Degrees.</summary>
    public Vector3 CameraRotation;
    /// <summary>At 1 the item's longest side is as long as the picture is high.</summary>
    public float Distance = 1;
    public Camera? Camera;
    /// <summary>For whoever takes the picture.</summary>
    public Vector2 Resolution = new(128);

    public void AdjustToTarget()
    {
        Camera = Get<Camera>();
        var model = Target.GetOrNone<Model>() ?? Target.All<SkinnedModel>().FirstOrDefault();
        if (model?.Mesh is not { Points.Length: > 0 } mesh) return;
        var points = mesh.Points.Select(model.Object.ToWorld).ToList();
        var (min, max) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        var size = Math.Max(max.X - min.X, Math.Max(max.Y - min.Y, max.Z - min.Z));
        var away = size / 2 + size * Distance / (2 * MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2)));
        Object.Rotation = Turn.Degrees(CameraRotation.X, CameraRotation.Y, CameraRotation.Z);
        Object.Position = (min + max) / 2 - away * Object.Forward;
    }
}
