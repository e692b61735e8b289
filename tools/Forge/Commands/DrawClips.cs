using Engine.Testing;
using Forge.Motion;

namespace Forge.Commands;

sealed class DrawClips : Command
{
    const int ClipsOnASheet = 6;

    public override string Name => "clips";
    public override string Options => "[WORD...] [--poses 10] [--size 160] [--view DEGREES] [--figures]";
    public override string What =>
        "measures the clips whose names begin with a word, or all, and draws their contact sheets into artifacts/clips";

    public override int Run(Arguments arguments)
    {
        var clips = MotionLibrary.Clips.Values
            .Where(clip => arguments.Plain.Count == 0 || arguments.Plain.Any(clip.Name.StartsWith))
            .ToList();
        Console.WriteLine($"{"centimetres",-26}{"slide",6}{"sunk",6}{"gap",6}{"jolt",6}");
        foreach (var clip in clips) Tell(clip.Name, ClipMeasures.Of(clip.Movement));
        if (arguments.Has("figures")) return 0;

        using var sheet = new ContactSheet(arguments.Number("size", 160));
        foreach (var (number, some) in clips.Chunk(ClipsOnASheet).Index())
        {
            var file = Artifacts.PathOf($"clips/sheet-{number + 1}.png");
            Storage.WriteSafely(file, sheet.Draw([.. some.Select(clip => Row(clip, arguments))]));
            Console.WriteLine($"{some[0].Name} to {some[^1].Name} in {Path.GetRelativePath(Environment.CurrentDirectory, file)}");
        }
        return 0;
    }

    static void Tell(string name, ClipMeasures measures)
    {
        float[] metres = [measures.Slide, measures.Sunk, measures.Gap, measures.Jolt];
        Console.WriteLine($"{name,-26}{string.Concat(metres.Select(value => $"{value * 100,6:0.0}"))} at {measures.JoltTime:0.00} s");
    }

    /// <summary>Evenly spread poses. The one nearest to the moment at the ball is moved there.</summary>
    static List<Snapshot> Row(Clip clip, Arguments arguments)
    {
        var poses = arguments.Number("poses", 10);
        var step = clip.Length / (clip.Loops ? poses : poses - 1);
        var viewFrom = arguments.Number("view", (int)clip.ViewFrom);
        return [.. Enumerable.Range(0, poses).Select(Take)];

        Snapshot Take(int pose)
        {
            var meets = clip.Meet > 0 && pose == (int)MathF.Round(clip.Meet / step);
            var time = meets ? clip.Meet : pose * step;
            var showsBall = meets || clip.MovesBall && time >= clip.Meet;
            var ball = showsBall ? ClipMeasures.BallAt(clip.Movement, time) : (Vector3?)null;
            var moment = meets ? $"{time:0.00} ball" : $"{time:0.00}";
            return new(ClipMeasures.BonesAt(clip.Movement, time), ball, viewFrom, pose == 0 ? clip.Name : moment);
        }
    }
}
