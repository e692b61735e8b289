namespace Forge.Sculpting;

/// <summary>What is sewn onto street clothes. They are only seen from near by, so they have one level of detail.</summary>
static class Patches
{
    const float FineCell = .0035f;

    extension(Piece cloth)
    {
        /// <summary>A collar, pocket or stripe: the same cloth once more, so many metres farther out, and cut smaller.</summary>
        public Piece Patch(float lift, Shape keep, int triangles = 500) => cloth with
        {
            Shape = p => cloth.Shape(p) - lift,
            Keep = p => MathF.Min(keep(p), cloth.Keep(p)),
            Triangles = [triangles],
            Hem = lift + .002f,
        };

        /// <summary>For a small detail: only this box is sculpted, and finely.</summary>
        public Piece Within(Vector3 min, Vector3 max) => cloth with { Min = min, Max = max, Cell = MathF.Min(cloth.Cell, FineCell) };

        /// <summary>A closed thing of its own that moves with the cloth.</summary>
        public Piece Solid(Shape shape, int triangles) => cloth with { Shape = shape, Keep = _ => 1, Triangles = [triangles], Hem = 0 };
    }

    /// <summary>Positive inside an oval, in metres near its border.</summary>
    public static float InOval(float x, float y, float width, float height) =>
        (1 - new Vector2(x / width, y / height).Length()) * MathF.Min(width, height);

    public static float InBand(float x, float from, float to) => MathF.Min(x - from, to - x);

    public static float All(params ReadOnlySpan<float> insides)
    {
        var least = float.MaxValue;
        foreach (var inside in insides) least = MathF.Min(least, inside);
        return least;
    }
}
