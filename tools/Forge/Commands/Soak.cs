/*
 * Tries stored plays many times with simulated swipes and reports how they end, failing when a
 * fault is found. The options become one or more setups, each with its own PlaySoaker. A single
 * setup goes through SoakAlone, which covers the difficulties, while several go through Compare,
 * which keeps to one difficulty and sets the figures side by side. The faults of the comparison
 * and those of the soakers then end in one list, which decides the exit code.
 */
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
        "[WORD,WORD] --swipes COUNT --seed N [--from LEVEL] [--ours POWER] [--theirs POWER] [--anticipation SKILL,SKILL] " +
        "[--frames RATE,RATE] [--finishers all|NAME,NAME] [--wide] [--careful] " +
        "[--passes body|feet|space|astray|anybody|opponent] [--shots post|anywhere|rolled] " +
        "[--by-play] [--at DIFFICULTY] [--course [--log TAG,TAG]]";
    public override string What =>
        "tries all stored plays, or those with a word in name or kind, COUNT times at each difficulty with good and bad swipes. " +
        "--from leaves out the easier plays, --careful swipes only well, --passes and --shots aim as one who does not know the play, " +
        "--by-play gives a line for each play at one difficulty, --course and --log tell what happens. Several skills, frame " +
        "rates or finishers are compared, and a play fails whose figures differ between rates by more than ten points beyond chance";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        // Null without --course. All soakers share the one commentary.
        var commentary = arguments.Has("course") ? new Commentary(arguments.Text("log")?.Split(',') ?? []) : null;
        var soakers = SetupsOf(arguments).Select(setup => new PlaySoaker(setup, commentary)).ToList();

        List<Fault> faults = [];
        // The list pattern matches exactly one setup. Its faults are not returned but stay in the
        // soaker, from where they are added below.
        if (soakers is [var only]) SoakAlone(only, arguments);
        else faults = Compare(soakers, arguments);
        faults.AddRange(soakers.SelectMany(soaker => soaker.Faults));
        Console.WriteLine($"{soakers.Sum(soaker => soaker.Attempts.Count)} tries ended, {faults.Count} faults");
        SoakReport.Faults(faults);
        return faults.Count == 0 ? 0 : 1;
    }

    static void SoakAlone(PlaySoaker soaker, Arguments arguments)
    {
        var isByPlay = arguments.Has("by-play");
        // A line for each play makes sense at one difficulty only, so --by-play implies it, and
        // without --at that is NORMAL.
        var isAtOne = isByPlay || arguments.Has("at");
        // Automatic plays are tried at one difficulty even when the others go through all six.
        // With 10 swipes such a play gets 10 tries, any other 60. The soaker is disposed before
        // the report, which needs only its attempts.
        using (soaker)
            foreach (var play in PlaysOf(arguments))
                foreach (var difficulty in isAtOne || play.IsAutomatic ? [OneDifficulty(arguments)] : everyDifficulty)
                    for (var number = 1; number <= TriesOf(arguments); number++) soaker.Try(play, difficulty, number);
        if (isByPlay) SoakReport.ByPlay(soaker.Attempts);
        else SoakReport.ByKind(soaker.Attempts);
    }

    static List<Fault> Compare(List<PlaySoaker> soakers, Arguments arguments)
    {
        var comparison = new Comparison(soakers, PlaysOf(arguments), OneDifficulty(arguments));
        comparison.Try(TriesOf(arguments));
        var isOfRates = Numbers(arguments, "frames").Count > 1;
        // Only frame rates are held against each other for faults. Different skills or finishers
        // may well give different figures, so those are just shown.
        var faults = isOfRates ? comparison.FindDifferences() : [];
        // The label names what varies: the rate, else the finisher, else the skill. SetupsOf lets
        // no more than one of them have several values.
        SoakReport.SideBySide(comparison, soakers.Select(soaker => soaker.Setup).Select(setup => isOfRates
            ? $"{setup.FramesASecond} frames"
            : setup.Finisher?.Name ?? $"skill {setup.Anticipation}"));
        return faults;
    }

    static IEnumerable<SoakSetup> SetupsOf(Arguments arguments)
    {
        // What all setups have in common. The compared values are laid over it at the end by
        // "with".
        var usual = new SoakSetup
        {
            Seed = arguments.Number("seed", 1),
            IsCareful = arguments.Has("careful"),
            Passes = Choice(arguments, "passes", PassHabit.Meant),
            Shots = Choice(arguments, "shots", ShotHabit.Corner),
            OurPower = NumberOrNone(arguments, "ours"),
            TheirPower = NumberOrNone(arguments, "theirs"),
            IsWide = arguments.Has("wide"),
        };
        var rates = Numbers(arguments, "frames");
        var skills = Numbers(arguments, "anticipation");
        // Numbers lets 0 pass, since it is a valid skill, so the rates need their own check.
        if (rates.Contains(0)) throw new ContentException("0 is no frame rate");
        var finishers = FinishersOf(arguments);
        // Counts how many of the three lists have more than one entry. "--frames 30,60
        // --anticipation 5" passes with one such list, while two rates and two skills are refused.
        if (new[] { rates.Count, skills.Count, finishers.Count }.Count(count => count > 1) > 1)
            throw new ContentException("compare only one of frame rates, anticipation and finishers");
        // Each combination gives a setup, and DefaultIfEmpty keeps an option that was left out
        // from emptying the whole product. "--frames 30,60 --anticipation 5" gives two setups,
        // both with skill 5. The cast to int? makes a missing skill null instead of 0.
        return from rate in rates.DefaultIfEmpty(usual.FramesASecond)
            from skill in skills.Cast<int?>().DefaultIfEmpty()
            from finisher in finishers.DefaultIfEmpty()
            select usual with { FramesASecond = rate, Anticipation = skill, Finisher = finisher };
    }

    /// <summary>Those that "--finishers" names. None without it.</summary>
    public static List<Finisher> FinishersOf(Arguments arguments) => arguments.Text("finishers") switch
    {
        null => [],
        "all" => [.. Finisher.All],
        var names => [.. names.Split(',').Select(Finisher.Named)],
    };

    static List<StoredPlay> PlaysOf(Arguments arguments)
    {
        // Only the first plain argument counts. Its words are alternatives: a play is taken when
        // any of them is part of its name or kind, and its difficulty is not below --from.
        var words = (arguments.Plain.FirstOrDefault() ?? "").Split(',');
        var plays = StoredPlay.ReadAll().FindAll(play => play.Difficulty >= arguments.Number("from", 0)
            && words.Any(word => $"{play.Name} {play.Kind}".Contains(word, StringComparison.OrdinalIgnoreCase)));
        return plays.Count > 0 ? plays : throw new ContentException("there is no such play");
    }

    /// <summary>
    /// At least one try, so "--swipes 0" still plays each once.
    /// </summary>
    static int TriesOf(Arguments arguments) => Math.Max(arguments.Number("swipes", 10), 1);
    static SCSequenceDifficulty OneDifficulty(Arguments arguments) => Choice(arguments, "at", SCSequenceDifficulty.NORMAL);

    /// <summary>
    /// Empty when the option is missing, which the callers take as "not asked for". "30,60" gives
    /// 30 and 60, while "30,-1" or "30,x" throws.
    /// </summary>
    static List<int> Numbers(Arguments arguments, string option) =>
    [
        .. (arguments.Text(option)?.Split(',') ?? []).Select(text => int.TryParse(text, out var number) && number >= 0
            ? number
            : throw new ContentException($"--{option} needs whole numbers with commas between them, not '{text}'")),
    ];

    /// <summary>
    /// Null says that no power was asked for, which a given 0 must not be mixed up with.
    /// </summary>
    static int? NumberOrNone(Arguments arguments, string option) => arguments.Has(option) ? arguments.Number(option, 0) : null;

    /// <summary>
    /// Falls back to the usual value only when the option has no text. A word that is no name of
    /// the enum throws, with the names to choose from.
    /// </summary>
    static T Choice<T>(Arguments arguments, string option, T usual) where T : struct, Enum
    {
        if (arguments.Text(option) is not { } name) return usual;
        return Enum.TryParse<T>(name, ignoreCase: true, out var choice)
            ? choice
            : throw ContentException.Unknown($"value of --{option}", name, Enum.GetNames<T>());
    }
}
