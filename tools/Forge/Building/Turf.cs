namespace Forge.Building;

/// <summary>Grass and ball. Both are plain shapes: their shaders paint lines and panels.</summary>
static class Turf
{
    public static MeshBuilder Grass()
    {
        // It runs on below the stands.
        const float HalfWidth = Bowl.HalfWidth + 1, HalfLength = Bowl.HalfLength + 1;
        return new MeshBuilder().Quad(
            new(-HalfWidth, 0, -HalfLength), new(HalfWidth, 0, -HalfLength), new(HalfWidth, 0, HalfLength), new(-HalfWidth, 0, HalfLength));
    }

    /// <summary>One unit across.</summary>
    public static MeshBuilder Ball() => new MeshBuilder().Ball(default, 0.5f);
}
