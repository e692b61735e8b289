using Forge.Soaking;
using Game.Testing;

namespace Forge.Commands;

sealed class Soak : Command
{
    static readonly SCSequenceDifficulty[] everyDifficulty =
    [
        SCSequenceDifficulty.TUTORIAL, SCSequenceDifficulty.EASY, SCSequenceDifficulty.NORMAL,
        SCSequenceDifficulty.HARD, SCSequenceDifficulty.VERY_HARD, SCSequenceDifficulty.IMPOSSIBLE,
    ];

    public override string Name => "soak";
    public override string Options =>
        "[WORD] --swipes COUNT --seed N [--ours POWER] [--theirs POWER] [--frames RATE] [--careful] [--passes body|feet|space] " +
        "[--by-play [--at DIFFICULTY]] [--course [--log TAG,TAG]]";
    public override string What =>
        "tries all stored plays, or those with a word in name or kind, COUNT times at each difficulty with good and bad swipes. " +
        "--careful swipes only well, --passes aims as one who does not know the play, " +
        "--by-play gives a line for each play at one difficulty, --course and --log tell what happens";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var word = arguments.Plain.FirstOrDefault() ?? "";
        var plays = StoredPlay.ReadAll().Where(play => $"{play.Name} {play.Kind}".Contains(word, StringComparison.OrdinalIgnoreCase));
        var isByPlay = arguments.Has("by-play");
        var only = Choice(arguments, "at", SCSequenceDifficulty.NORMAL);
        var commentary = arguments.Has("course") ? new Commentary(arguments.Text("log")?.Split(',') ?? []) : null;

        using var soaker = new PlaySoaker(arguments.Number("seed", 1), arguments.Has("careful"), commentary)
        {
            OurPower = arguments.Has("ours") ? arguments.Number("ours", 0) : null,
            TheirPower = arguments.Has("theirs") ? arguments.Number("theirs", 0) : null,
            FramesASecond = arguments.Number("frames", 30),
            Habit = Choice(arguments, "passes", PassHabit.Meant),
        };
        foreach (var play in plays)
            foreach (var difficulty in isByPlay || play.IsAutomatic ? [only] : everyDifficulty)
                for (var number = 1; number <= arguments.Number("swipes", 10); number++) soaker.Try(play, difficulty, number);

        if (isByPlay) SoakReport.ByPlay(soaker.Attempts);
        else SoakReport.ByKind(soaker.Attempts);
        Console.WriteLine($"{soaker.Attempts.Count} tries ended, {soaker.Faults.Count} faults");
        SoakReport.Faults(soaker.Faults);
        return soaker.Faults.Count == 0 ? 0 : 1;
    }

    static T Choice<T>(Arguments arguments, string option, T usual) where T : struct, Enum
    {
        if (arguments.Text(option) is not { } name) return usual;
        return Enum.TryParse<T>(name, ignoreCase: true, out var choice)
            ? choice
            : throw ContentException.Unknown($"value of --{option}", name, Enum.GetNames<T>());
    }
}
