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
        "[WORD,WORD] --swipes COUNT --seed N [--ours POWER] [--theirs POWER] [--anticipation SKILL] [--frames RATE,RATE] [--wide] " +
        "[--careful] [--passes body|feet|space|astray|anybody] [--shots post|anywhere|rolled] [--by-play] [--at DIFFICULTY] " +
        "[--course [--log TAG,TAG]]";
    public override string What =>
        "tries all stored plays, or those with a word in name or kind, COUNT times at each difficulty with good and bad swipes. " +
        "--careful swipes only well, --passes and --shots aim as one who does not know the play, " +
        "--by-play gives a line for each play at one difficulty, several frame rates are compared, --course and --log tell what happens";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var rates = (arguments.Text("frames") ?? "60").Split(',').Select(rate => int.TryParse(rate, out var frames) && frames > 0
            ? frames
            : throw new ContentException($"'{rate}' is no frame rate")).ToList();
        var isByPlay = arguments.Has("by-play") || rates.Count > 1;
        var soakers = rates.ConvertAll(rate => SoakAt(rate, arguments, isByPlay));

        if (rates.Count > 1) SoakReport.ByRate(soakers.ConvertAll(soaker => (soaker.FramesASecond, soaker.Attempts)));
        else if (isByPlay) SoakReport.ByPlay(soakers[0].Attempts);
        else SoakReport.ByKind(soakers[0].Attempts);
        var faults = soakers.SelectMany(soaker => soaker.Faults).ToList();
        Console.WriteLine($"{soakers.Sum(soaker => soaker.Attempts.Count)} tries ended, {faults.Count} faults");
        SoakReport.Faults(faults);
        return faults.Count == 0 ? 0 : 1;
    }

    static PlaySoaker SoakAt(int rate, Arguments arguments, bool isByPlay)
    {
        var words = (arguments.Plain.FirstOrDefault() ?? "").Split(',');
        var plays = StoredPlay.ReadAll()
            .Where(play => words.Any(word => $"{play.Name} {play.Kind}".Contains(word, StringComparison.OrdinalIgnoreCase)));
        var only = Choice(arguments, "at", SCSequenceDifficulty.NORMAL);
        var commentary = arguments.Has("course") ? new Commentary(arguments.Text("log")?.Split(',') ?? []) : null;

        using var soaker = new PlaySoaker(arguments.Number("seed", 1), arguments.Has("careful"), commentary)
        {
            OurPower = NumberOrNone(arguments, "ours"),
            TheirPower = NumberOrNone(arguments, "theirs"),
            Anticipation = NumberOrNone(arguments, "anticipation"),
            FramesASecond = rate,
            IsWide = arguments.Has("wide"),
            Habit = Choice(arguments, "passes", PassHabit.Meant),
            Shots = Choice(arguments, "shots", ShotHabit.Corner),
        };
        foreach (var play in plays)
            foreach (var difficulty in isByPlay || play.IsAutomatic || arguments.Has("at") ? [only] : everyDifficulty)
                for (var number = 1; number <= arguments.Number("swipes", 10); number++) soaker.Try(play, difficulty, number);
        return soaker;
    }

    static int? NumberOrNone(Arguments arguments, string option) => arguments.Has(option) ? arguments.Number(option, 0) : null;

    static T Choice<T>(Arguments arguments, string option, T usual) where T : struct, Enum
    {
        if (arguments.Text(option) is not { } name) return usual;
        return Enum.TryParse<T>(name, ignoreCase: true, out var choice)
            ? choice
            : throw ContentException.Unknown($"value of --{option}", name, Enum.GetNames<T>());
    }
}
