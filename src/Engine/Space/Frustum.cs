namespace Engine.Space;

/// <summary>The room that a view takes in: six planes that face inwards.</summary>
public readonly struct Frustum
{
    readonly Plane left, right, bottom, top, near, far;

    /// <param name="view">From the world into the picture, with depths from 0 to 1.</param>
    public Frustum(Matrix4x4 view)
    {
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var z = new Vector4(view.M13, view.M23, view.M33, view.M43);
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        left = Side(w + x);
        right = Side(w - x);
        bottom = Side(w + y);
        top = Side(w - y);
        near = Side(z);
        far = Side(w - z);
    }

    /// <summary>Whether a ball may be in the picture.</summary>
    public bool Touches(Vector3 middle, float radius)
    {
        return Reaches(left) && Reaches(right) && Reaches(bottom) && Reaches(top) && Reaches(near) && Reaches(far);

        bool Reaches(Plane side) => Plane.DotCoordinate(side, middle) > -radius;
    }

    static Plane Side(Vector4 equation) => Plane.Normalize(new(equation));
}
