/*
 * Has each part of the ground built by its own class and stores every shape as a separate mesh
 * file. Make calls the builders one after another, and Write turns each result into a finished
 * mesh and saves it.
 */
using Forge.Building;

namespace Forge.Recipes;

/// <summary>The meshes of a match that are not footballers: grass, ball and goal, and all that stands around them.</summary>
sealed class Stadium : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "tools/Forge/Recipes/Stadium.cs", "tools/Forge/Building", "src/Engine/Space/MeshBuilder.cs", "src/Engine/Space/MeshFile.cs",
        "src/Game/Presentation/Stadium/GoalNet.cs", "src/Game/Presentation/Stadium/StandArt.cs",
    ];

    public override void Make()
    {
        Write("Pitch", Turf.Grass());
        Write("Ball", Turf.Ball());
        Write("GoalFrame", Goal.Frame());
        Write("Net", Goal.Net());
        Write("Stands", Stands.Build());
        var (boards, boardsBehindGoal) = Boards.Build();
        Write("Boards", boards);
        Write("BoardsBehindGoal", boardsBehindGoal);
        Write("Dugouts", Touchside.Build());
        Write("DugoutGlass", Touchside.Glass());
        Write("TunnelSign", Touchside.Sign());
        Write("Lamps", Floodlights.Lamps(Floodlights.OnRoof));
        Write("Glare", Floodlights.Glare(Floodlights.OnRoof));
        Write("Flags", Flags.Build());
        Write("LowerCrowd", Spectators.On(Tier.Lower, Bowl.Bays));
        Write("UpperCrowd", Spectators.On(Tier.Upper, Bowl.Bays));
        Write("Staff", Spectators.Staff());
    }

    /// <summary>
    /// The name serves twice, as the mesh's own name and, through PathOf, as its place on disk, so
    /// two shapes given one name would land in the same file.
    /// </summary>
    internal static void Write(string name, MeshBuilder shape) =>
        Storage.WriteSafely(MeshFile.PathOf(name), MeshFile.Write(shape.Build(name)));
}
