using Forge.Soaking;
using Game.Testing;

namespace Forge.Commands;

sealed class LiveCareer : Command
{
    /// <summary>On average. They are long enough for most matches to reach their end.</summary>
    const float SecondsBetweenKills = 400, SecondsBetweenKillsOnPaper = 90;

    public override string Name => "career";
    public override string Options =>
        "[--seasons N [--ends] | --matches N | --evenings N] [--seed N] [--paper] [--ready [--nation ID]] [--lazy] [--online] "
        + "[--wild] [--restarts] [--faults] [--log FILE] [--keep FOLDER]";
    public override string What =>
        "lives a career through the real screens, and fails when it is stuck, throws, loses count or misses the pace of its evenings. "
        + "--paper leaves the plays out, --ready the tutorial, --ends all but the last weeks of a season; --lazy neither trains nor "
        + "upgrades; --online starts a game server; --wild taps blindly, --restarts kills the game, --faults troubles the service; "
        + "--keep leaves the career for ./play --data";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        using var report = new CareerReport(arguments.Text("log"));
        using var server = arguments.Has("online") ? new LocalServer() : null;
        using var life = new Life(arguments.Number("seed", 1), arguments.Has("paper"), isNewPlayer: !arguments.Has("ready"),
            career: new(Nation: arguments.Number("nation", ReadyCareer.Spain)));
        (life.Person.IsDiligent, life.Person.Server) = (!arguments.Has("lazy"), server);
        life.Troubles.AddRange(TroublesOf(arguments));
        try
        {
            var keepsPace = true;
            if (arguments.Has("evenings")) keepsPace = LiveEvenings(life, arguments.Number("evenings", 1));
            else LiveWithoutRest(life, arguments);
            CareerReport.TellOfEnd(life);
            if (arguments.Text("keep") is { } folder) life.Game.CopyTo(folder);
            return keepsPace ? 0 : 1;
        }
        catch (Exception error) when (error is StuckException or InvalidOperationException or TimeoutException)
        {
            report.TellOfFailure(life, error);
            return 1;
        }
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
