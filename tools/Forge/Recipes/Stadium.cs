namespace Forge.Recipes;

/// <summary>What stands around the pitch: boards, two tiers of people, a roof with lights, and the net in the goal.</summary>
sealed class Stadium : Recipe
{
    /// <summary>Metres from the centre spot to the boards.</summary>
    const float HalfWidth = 33.5f, HalfLength = 50.5f;

    /// <summary>A band around the stadium: how far behind the boards it begins, how high, and how deep and high it goes on.</summary>
    readonly record struct Band(float Distance, float Bottom, float Depth, float Rise);

    static readonly Band boards = new(0, 0, 0, 1), wall = new(1.2f, 0, 0, 1.5f), lower = new(1.2f, 1.5f, 17, 8.5f), balcony = new(16, 9.2f, 0, 2.2f), upper = new(16, 11.4f, 17, 12),
        roofEdge = new(15, 25.5f, 0, 1.5f), roof = new(15, 25.5f, 19, 1);

    public override IEnumerable<string> Sources => ["tools/Forge/Recipes/Stadium.cs", "src/Engine/Space/MeshBuilder.cs", "src/Engine/Space/MeshFile.cs"];

    public override void Make()
    {
        // The pictures hold four boards, and seats for 10 metres in 12 rows.
        Write(Ring(new MeshBuilder { Glows = true }, boards, 20, 1).Build("Boards"));
        var people = new MeshBuilder { Glows = true };
        Ring(people, lower, 32, 2);
        people.Color = new(196, 196, 214);
        Ring(people, upper, 32, 2);
        Write(people.Build("Crowd"));
        var concrete = new MeshBuilder { Glows = true, Color = new(24, 23, 52) };
        Ring(concrete, wall, 1, 1);
        concrete.Color = new(30, 28, 64);
        Ring(concrete, balcony, 1, 1);
        concrete.Color = new(12, 12, 32);
        Ring(concrete, roof, 1, 1);
        Ring(concrete, roofEdge, 1, 1);
        concrete.Color = new(255, 176, 112);
        Ring(concrete, new(15.98f, 10.9f, 0, 0.16f), 1, 1);
        Ring(concrete, new(14.98f, 25.9f, 0, 0.22f), 1, 1);
        Write(concrete.Build("Stands"));
        Write(Net());
    }

    static MeshBuilder Ring(MeshBuilder shape, Band band, float tile, float rows)
    {
        Vector3[] Corners(float away, float height) => [new(-HalfWidth - away, height, HalfLength + away), new(HalfWidth + away, height, HalfLength + away), new(HalfWidth + away, height, -HalfLength - away), new(-HalfWidth - away, height, -HalfLength - away)];
        var (low, high) = (Corners(band.Distance, band.Bottom), Corners(band.Distance + band.Depth, band.Bottom + band.Rise));
        for (var i = 0; i < 4; i++)
        {
            var next = (i + 1) % 4;
            shape.Quad(low[i], low[next], high[next], high[i], new(MathF.Round(Vector3.Distance(low[i], low[next]) / tile), rows), band.Depth / tile);
        }
        return shape;
    }

    /// <summary>Fine enough to bulge where the ball lies in it. Its object stands in the middle of the goal line.</summary>
    static Mesh Net()
    {
        const float HalfGoal = 3.68f, Height = 2.46f, Depth = 1.88f, TopDepth = 0.7f, Cell = 0.12f;
        var net = new MeshBuilder { Glows = true };
        void Sheet(Vector3 corner, Vector3 across, Vector3 up, int columns, int rows)
        {
            for (var i = 0; i < columns; i++)
                for (var j = 0; j < rows; j++)
                {
                    Vector3 right = across / columns, high = up / rows, a = corner + right * i + high * j;
                    net.Quad(a, a + right, a + right + high, a + high, new(MathF.Round(right.Length() / Cell), MathF.Round(high.Length() / Cell)));
                }
        }
        Sheet(new(-HalfGoal, 0, Depth), new(HalfGoal * 2, 0, 0), new(0, Height, TopDepth - Depth), 30, 11);
        Sheet(new(-HalfGoal, Height, TopDepth), new(HalfGoal * 2, 0, 0), new(0, 0, -TopDepth), 30, 3);
        foreach (var side in new[] { -HalfGoal, HalfGoal })
        {
            // The sides end at the slanted back.
            for (var j = 0; j < 8; j++)
            {
                var (low, high) = (j / 8f, (j + 1) / 8f);
                for (var i = 0; i < 6; i++)
                {
                    Vector3 At(float along, float up) => new(side, Height * up, along * float.Lerp(Depth, TopDepth, up));
                    net.Quad(At(i / 6f, low), At((i + 1) / 6f, low), At((i + 1) / 6f, high), At(i / 6f, high), new(2, 3));
                }
            }
        }
        return net.Build("Net");
    }

    static void Write(Mesh mesh) => Storage.WriteSafely(MeshFile.PathOf(mesh.Name), MeshFile.Write(mesh));
}
