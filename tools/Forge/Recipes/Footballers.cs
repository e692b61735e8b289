using Forge.Sculpting;

namespace Forge.Recipes;

/// <summary>Sculpts the footballers' bodies, boots, hair and beards, each in three finenesses: near, far and for shadows.</summary>
sealed class Footballers : Recipe
{
    static readonly float[] coarseness = [3.4f, 2.5f, 1];

    public override IEnumerable<string> Sources => ["tools/Forge/Sculpting", "tools/Forge/Recipes/Footballers.cs", "src/Engine/Animation/Skeleton.cs", "src/Engine/Space/MeshFile.cs"];

    public override void Make()
    {
        Write("Footballer", (coarse, coarser) => Tailor.Body(coarse, coarser, isGoalkeeper: false));
        Write("Goalkeeper", (coarse, coarser) => Tailor.Body(coarse, coarser, isGoalkeeper: true));
        Write("Boots", Tailor.Boots);
        Parallel.ForEach(Barber.Hairs, name => Write(name, (coarse, coarser) => Barber.Hair(name, coarse, coarser)));
        Parallel.ForEach(Barber.Beards, name => Write(name, (coarse, coarser) => Barber.Beard(name, coarse, coarser)));
    }

    static void Write(string name, Func<float, Mesh?, Mesh> make)
    {
        Mesh? mesh = null;
        foreach (var coarse in coarseness) mesh = make(coarse, mesh);
        Storage.WriteSafely(MeshFile.PathOf(name), MeshFile.Write(mesh!));
    }
}
