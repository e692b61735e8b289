using Forge.Building;
using Forge.Sculpting;
using static Forge.Recipes.Stadium;

namespace Forge.Recipes;

/// <summary>The meshes of the casino's horse race.</summary>
sealed class HorseRace : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "tools/Forge/Recipes/HorseRace.cs", "tools/Forge/Building", "tools/Forge/Sculpting", "src/Engine/Space/MeshBuilder.cs",
        "src/Engine/Space/MeshFile.cs", "src/Game/Minigames/Casino/Race/FinishJudge.cs",
    ];

    public override void Make()
    {
        Storage.WriteSafely(MeshFile.PathOf(nameof(Racehorse)), MeshFile.Write(Racehorse.Build(nameof(Racehorse))));
        Write("HorseShadow", Racecourse.Shadow());
        Write("BetMarker", Racecourse.Marker());
        Write("RaceGround", Racecourse.Ground());
        Write("RaceFittings", Racecourse.Fittings());
        Write("RaceTrees", Racecourse.Trees());
        Write("RaceBoards", Racecourse.Adverts());
        Write("RaceStands", Stands.Low(Racecourse.Bays));
        Write("RaceCrowd", Spectators.On(Tier.Lower, Racecourse.Bays));
        Write("RaceLamps", Floodlights.Lamps(Racecourse.Masts));
        Write("RaceGlare", Floodlights.Glare(Racecourse.Masts));
    }
}
