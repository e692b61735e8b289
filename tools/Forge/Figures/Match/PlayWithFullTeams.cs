using System.Text.Json.Nodes;
using Engine.Testing;
using Game.Testing;

namespace Forge.Figures;

/// <summary>One footballer runs the length of the pitch with the ball, and everybody else moves with him.</summary>
sealed class PlayWithFullTeams : Figure
{
    const int Attackers = 11, DefendersBesideGoalkeeper = 10;
    /// <summary>So many runs that most of them find the code fully compiled.</summary>
    const int Runs = 100;
    const int FramesToSettle = 50, Frames = 150;
    const float FrameOfOneStep = 1 / 50f;

    public override string Name => "play: a step with 22 footballers";
    public override string Budget => "0.3 ms, nothing allocated";

    public override string Measure()
    {
        using var table = new PlayTry(frameSeconds: FrameOfOneStep);
        var request = TryoutPlay.Request(Description());
        var costs = Enumerable.Range(0, Runs).Select(_ => Run(table, request)).ToList();
        return costs.OrderBy(run => run.ProcessorMilliseconds).ElementAt(Runs / 2).Summary;
    }

    static FrameCosts Run(PlayTry table, SCSequenceConfig request)
    {
        table.Launch(request);
        table.Game.Frames(FramesToSettle);
        var end = FrameCosts.Begin();
        table.Game.Frames(Frames);
        var costs = end(Frames);
        if (table.IsOver || table.IsWaitingForSwipe) throw new InvalidOperationException("The run was over before it was measured.");
        VuruduCore.StopSequence();
        return costs;
    }

    static string Description()
    {
        var play = PlayDescription.Parse(StoredPlay.Named("edge-of-the-box").Description);
        play["attack"]!.AsArray()[^1]!["position"] = "(0.0, 0.0, -30.0)";
        FillUp(play["attack"]!.AsArray(), Attackers, firstId: 100, z: -10);
        FillUp(play["defense"]!.AsArray(), DefendersBesideGoalkeeper, firstId: 200, z: 15);
        return play.ToJsonString();
    }

    /// <summary>With copies of the side's first footballer, in a row across the pitch.</summary>
    static void FillUp(JsonArray side, int count, int firstId, int z)
    {
        for (var i = 0; side.Count < count; i++)
        {
            var copy = side[0]!.DeepClone();
            copy["id"] = $"{firstId + i}";
            copy["position"] = $"({6 * i - 21}.0, 0.0, {z}.0)";
            side.Add(copy);
        }
    }
}
