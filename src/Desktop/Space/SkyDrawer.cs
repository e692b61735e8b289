namespace Desktop.Space;

/// <summary>Fills what nothing else has covered with the sky: one triangle, larger than the picture and behind everything.</summary>
sealed class SkyDrawer
{
    readonly GpuMesh triangle = new(
        [new() { Point = new(-1, -1, 1) }, new() { Point = new(3, -1, 1) }, new() { Point = new(-1, 3, 1) }], [0, 1, 2], [(0, 3)]);

    public void Draw(Pass pass)
    {
        pass.Wear(Air.Sky);
        triangle.Draw(0);
    }
}
