namespace Forge.Recipes;

/// <summary>Ground, ball and goal: plain shapes.</summary>
sealed class Pitch : Recipe
{
    /// <summary>Grass reaches this far from the centre spot.</summary>
    const float HalfWidth = 36, HalfLength = 53;

    public override IEnumerable<string> Sources => ["tools/Forge/Recipes/Pitch.cs", "src/Engine/Space/MeshBuilder.cs", "src/Engine/Space/MeshFile.cs"];

    public override void Make()
    {
        Write(new MeshBuilder().Quad(new(-HalfWidth, 0, -HalfLength), new(HalfWidth, 0, -HalfLength), new(HalfWidth, 0, HalfLength), new(-HalfWidth, 0, HalfLength)).Build("Pitch"));
        Write(new MeshBuilder().Ball(default, 0.5f, 28).Build("Ball"));
        Write(Goal());
    }

    /// <summary>The frame. Its object stands in the middle of the goal line, the field before it.</summary>
    static Mesh Goal()
    {
        const float Radius = 0.06f, HalfGoal = 3.66f + Radius, Height = 2.44f + Radius, Depth = 1.9f, TopDepth = 0.7f, Bar = 0.03f;
        var frame = new MeshBuilder().Limb(new(-HalfGoal, Height, 0), new(HalfGoal, Height, 0), Radius, Radius);
        foreach (var x in new[] { -HalfGoal, HalfGoal })
        {
            frame.Color = SKColors.White;
            frame.Limb(new(x, 0, 0), new(x, Height, 0), Radius, Radius);
            frame.Color = new(150, 156, 172);
            frame.Limb(new(x, 0, 0), new(x, 0, Depth), Bar, Bar).Limb(new(x, Height, 0), new(x, Height, TopDepth), Bar, Bar).Limb(new(x, Height, TopDepth), new(x, 0, Depth), Bar, Bar);
        }
        return frame.Limb(new(-HalfGoal, 0, Depth), new(HalfGoal, 0, Depth), Bar, Bar).Build("GoalFrame");
    }

    static void Write(Mesh mesh) => Storage.WriteSafely(MeshFile.PathOf(mesh.Name), MeshFile.Write(mesh));
}
