namespace Forge.Recipes;

/// <summary>The star over the user's footballer: five points, one metre across, with a ridge from its middle to each.</summary>
sealed class HeroStarMesh : Recipe
{
    const int Points = 5;
    const float PointRadius = 0.5f, NotchRadius = 0.23f, HalfThickness = 0.14f;

    static readonly SKColor light = new(255, 226, 120), shade = new(245, 164, 46);

    public override IEnumerable<string> Sources => ["tools/Forge/Recipes/HeroStarMesh.cs", "src/Engine/Space/MeshFile.cs"];

    public override void Make()
    {
        var star = new MeshBuilder { Glows = true };
        Vector3 front = new(0, 0, -HalfThickness), back = new(0, 0, HalfThickness);
        for (var edge = 0; edge < 2 * Points; edge++)
        {
            star.Color = edge % 2 == 0 ? light : shade;
            star.Quad(front, Corner(edge + 1), Corner(edge), front).Quad(back, Corner(edge), Corner(edge + 1), back);
        }
        Storage.WriteSafely(MeshFile.PathOf("HeroStar"), MeshFile.Write(star.Build("HeroStar")));
    }

    /// <summary>Points and notches in turn, clockwise from the top.</summary>
    static Vector3 Corner(int number)
    {
        var angle = number * MathF.PI / Points;
        return new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * (number % 2 == 0 ? PointRadius : NotchRadius);
    }
}
