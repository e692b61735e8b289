using Forge.Building;

namespace Forge.Recipes;

/// <summary>The meshes of the drills: the ground's surroundings, and the gear that stands on the pitch.</summary>
sealed class DrillMeshes : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "tools/Forge/Recipes/DrillMeshes.cs", "tools/Forge/Building", "src/Engine/Space/MeshBuilder.cs", "src/Engine/Space/MeshFile.cs",
    ];

    public override void Make()
    {
        Stadium.Write("Lawn", Grounds.Lawn());
        Stadium.Write("Grounds", Grounds.Build());
        Stadium.Write("Dummy", DrillGear.Dummy());
        Stadium.Write("KnockDownDummy", DrillGear.KnockDownDummy());
        Stadium.Write("Bullseye", DrillGear.Bullseye());
        Stadium.Write("Rebounder", DrillGear.Rebounder());
        Stadium.Write("Rails", DrillGear.Rails());
        Stadium.Write("Hoop", DrillGear.Hoop());
        Stadium.Write("Pole", DrillGear.Pole());
        Stadium.Write("Cones", DrillGear.Cones());
        Stadium.Write("Tyre", DrillGear.Tyre());
        Stadium.Write("Crate", DrillGear.Crate());
        Stadium.Write("Pennant", DrillGear.Pennant());
    }
}
