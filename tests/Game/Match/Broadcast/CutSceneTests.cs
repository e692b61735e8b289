namespace Tests.Broadcast;

/// <summary>What an author of a cut scene can get wrong without noticing in the one picture that he looks at.</summary>
public class CutSceneTests
{
    /// <summary>Metres.</summary>
    const float Shoulders = 0.6f, RoomForCamera = 1.2f, HeadHeight = 1.9f;

    [Fact]
    public void Nobody_walks_through_another_and_every_camera_keeps_the_player_in_its_picture()
    {
        using var day = new MatchDay();
        Window.Resize(new(540, 960));
        HashSet<string> faults = [];
        foreach (var name in MatchDay.CutSceneNames)
        {
            var cutScene = MatchDay.Stage(name, 0);
            foreach (var camera in cutScene.Cameras) camera.Active = true;
            // A break lasts as long as the player likes: this is past the last step and a whole swing of its camera.
            var end = Clock.Game + (name == "Match_HalfTime" ? 40 : 4.2f);
            while (Clock.Game < end)
            {
                day.Game.Seconds(0.2f);
                faults.UnionWith(Faults(cutScene).Select(fault => $"{name}: {fault}"));
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static IEnumerable<string> Faults(CutScene cutScene)
    {
        var actors = cutScene.Actors.ToList();
        foreach (var (place, actor) in actors.Index())
            foreach (var other in actors.Skip(place + 1).Where(other => Apart(actor, other) < Shoulders))
                yield return $"{actor.Name} and {other.Name} collide";

        var player = cutScene.Find("Player").Position;
        foreach (var camera in cutScene.Cameras)
        {
            if (actors.Find(actor => Apart(actor, camera) < RoomForCamera) is { } near) yield return $"{near.Name} runs into {camera.Name}";
            if (!Sees(camera, player) || !Sees(camera, player with { Y = HeadHeight })) yield return $"{camera.Name} loses the player";
        }
    }

    static float Apart(SceneObject one, SceneObject other) => ((one.Position - other.Position) with { Y = 0 }).Length();

    static bool Sees(SceneObject camera, Vector3 point) =>
        camera.Get<Camera>().ToViewport(point) is { X: > 0.1f and < 0.9f, Y: > 0.1f and < 0.95f, Z: > 0 };
}
