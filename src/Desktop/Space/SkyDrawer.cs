namespace Desktop.Space;

/// <summary>Fills the picture with the sky before anything else.</summary>
sealed class SkyDrawer
{
    readonly CardMesh picture = new([new() { Point = new(-1, -1, 1) }, new() { Point = new(3, -1, 1) }, new() { Point = new(-1, 3, 1) }], [0, 1, 2], [(0, 3)]);

    public void Draw(Pass pass)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        pass.Wear(Air.Sky, isSkinned: false);
        picture.Draw(0);
        Rlgl.EnableDepthMask();
    }
}
