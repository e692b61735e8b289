using Forge.Soaking;
using Game.Testing;

namespace Forge.Commands;

sealed class LiveCareer : Command
{
    /// <summary>On average. They are long enough for most matches to reach their end.</summary>
    const float SecondsBetweenKills = 400, SecondsBetweenKillsOnPaper = 90;
    const int MatchesOfAFinisher = 40;

    public override string Name => "career";
    public override string Options =>
        "[--seasons N [--ends] | --matches N | --evenings N] [--seed N] [--paper] [--ready [--nation ID]] [--lazy] [--online] "
        + "[--wild] [--restarts] [--faults] [--log FILE] [--keep FOLDER] [--finishers all|NAME,NAME]";
    public override string What =>
        "lives a career through the real screens, and fails when it is stuck, throws, loses count or misses the pace of its evenings. "
        + "--paper leaves the plays out, --ready the tutorial, --ends all but the last weeks of a season; --lazy neither trains nor "
        + "upgrades; --online starts a game server; --wild taps blindly, --restarts kills the game, --faults troubles the service; "
        + "--keep leaves the career for ./play --data; --finishers lives it with players from perfect to struggling, and tells how many "
        + "of their planned goals they score";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        using var report = new CareerReport(arguments.Text("log"));
        if (arguments.Has("finishers")) return CompareFinishers(arguments, report) ? 0 : 1;

        using var server = arguments.Has("online") ? new LocalServer() : null;
        using var life = new Life(arguments.Number("seed", 1), arguments.Has("paper"), isNewPlayer: !arguments.Has("ready"),
            career: new(Nation: arguments.Number("nation", ReadyCareer.Spain)));
        (life.Person.IsDiligent, life.Person.Server) = (!arguments.Has("lazy"), server);
        life.Troubles.AddRange(TroublesOf(arguments));
        var keepsPace = true;
        var isLived = report.Follow(life, () =>
        {
            if (arguments.Has("evenings")) keepsPace = LiveEvenings(life, arguments.Number("evenings", 1));
            else LiveWithoutRest(life, arguments);
            CareerReport.TellOfEnd(life);
            if (arguments.Text("keep") is { } folder) life.Game.CopyTo(folder);
        });
        return isLived && keepsPace ? 0 : 1;
    }

    /// <summary>The same career, lived by players who differ only in how they shoot. Returns whether all of them came through.</summary>
    static bool CompareFinishers(Arguments arguments, CareerReport report)
    {
        FinishingReport.Head();
        return Soak.FinishersOf(arguments).TrueForAll(finisher =>
        {
            using var life = new Life(arguments.Number("seed", 1), isOnPaper: false) { Finisher = finisher };
            return report.Follow(life, () =>
            {
                for (var i = 0; i < arguments.Number("matches", MatchesOfAFinisher); i++) life.LiveMatchday();
                FinishingReport.Row(finisher.Name, life.Finishing.Plays);
            });
        });
    }

    static IEnumerable<Trouble> TroublesOf(Arguments arguments)
    {
        if (arguments.Has("wild")) yield return new Wildness();
        if (arguments.Has("restarts")) yield return new Restarts(arguments.Has("paper") ? SecondsBetweenKillsOnPaper : SecondsBetweenKills);
        if (arguments.Has("faults")) yield return new BadService();
    }

    static void LiveWithoutRest(Life life, Arguments arguments)
    {
        life.LiveTutorial();
        for (var i = 0; i < arguments.Number("matches", 0); i++) CareerReport.TellAfter(life, life.LiveMatchday);
        for (var i = 0; i < arguments.Number("seasons", arguments.Has("matches") ? 0 : 1); i++)
        {
            if (arguments.Has("ends")) life.SkipToSeasonEnd();
            CareerReport.TellAfter(life, life.LiveSeason);
        }
    }

    /// <summary>Returns whether the pace is as promised.</summary>
    static bool LiveEvenings(Life life, int count)
    {
        using var evenings = new Evenings(life);
        for (var number = 1; number <= count; number++)
            CareerReport.TellAfter(life, () => Console.WriteLine($"evening {number}: {evenings.LiveNext()}"));
        CareerReport.TellOf(evenings.Pace);
        return !evenings.Pace.Misses().Any();
    }
}
