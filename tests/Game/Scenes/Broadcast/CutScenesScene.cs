using Tests.Broadcast;

namespace Tests.Visual;

/// <summary>Every cut scene through each of its cameras, in a tall and in a wide window, under the board that it
/// must leave room for.</summary>
sealed class CutScenesScene : VisualScene
{
    protected override void Steps()
    {
        Use(new MatchDay());
        var board = Scenes.Root.All<MatchTransitionsGUI>().Single();
        board.ConfigureScoreBoard(MatchTransitionsGUI.ScoreBoardState.MatchEnd);
        foreach (var name in MatchDay.CutSceneNames)
        {
            var cameras = MatchDay.Stage(name, 0).Cameras.Count();
            for (var camera = 0; camera < cameras; camera++) Film(name, camera);
        }
    }

    void Film(string name, int camera)
    {
        MatchDay.Stage(name, camera);
        Resize(540, 960);
        Seconds(0.3f);
        Picture($"{name} {camera} early");
        Seconds(1.2f);
        Resize(1280, 720);
        Picture($"{name} {camera} wide");
        Resize(540, 960);
        Seconds(1.4f);
        Picture($"{name} {camera} late");
    }
}
