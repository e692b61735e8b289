namespace Desktop.Space;

/// <summary>Draws one kind of thing. A new kind needs one class like this and a line in <see cref="Drawers"/>.</summary>
abstract class Drawer
{
    /// <summary>A ball around the thing, in the world.</summary>
    public abstract (Vector3 Middle, float Radius) Around(Drawable thing);
    public abstract void Draw(Drawable thing, Pass pass);
}

abstract class Drawer<T> : Drawer where T : Drawable
{
    public sealed override (Vector3 Middle, float Radius) Around(Drawable thing) => Around((T)thing);
    public sealed override void Draw(Drawable thing, Pass pass) => Draw((T)thing, pass);
    protected abstract (Vector3 Middle, float Radius) Around(T thing);
    protected abstract void Draw(T thing, Pass pass);
}
