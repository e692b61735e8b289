namespace Desktop.Space;

/// <summary>A thing, who draws it, and the ball around it in this picture.</summary>
/// <param name="Number">Its turn among all that is shown.</param>
readonly record struct Placed(Drawable Thing, Drawer Drawer, Vector3 Middle, float Radius, int Number)
{
    public bool IsSolid => Thing.Material.Order <= 0;

    public void Draw(Pass pass) => Drawer.Draw(Thing, pass);
}
