using System.Diagnostics;
using Engine.Testing;
using Game.Testing;

namespace Forge.Commands;

sealed class LiveCareer : Command
{
    const int LogLinesShown = 12;
    /// <summary>On average. Most matches must get to their end.</summary>
    const float SecondsBetweenKills = 400, SecondsBetweenKillsOnPaper = 90;

    public override string Name => "career";
    public override string Options =>
        "[--seasons N [--ends] | --matches N | --evenings N [--lazy]] [--seed N] [--paper] [--ready [--nation ID]] "
        + "[--wild] [--restarts] [--faults] [--log FILE]";
    public override string What =>
        "lives a career through the real screens, and fails when it is stuck, throws or loses count. "
        + "--paper leaves the plays out, --ready the tutorial, --ends all but the last weeks of a season; "
        + "--wild taps blindly, --restarts kills the game, --faults troubles the service";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var lastLines = new Queue<string>();
        using var log = arguments.Text("log") is { } file ? new StreamWriter(file) : null;
        Log.Written += line =>
        {
            log?.WriteLine($"{Clock.Real:0.0} {line.PlainText}".ReplaceLineEndings(" "));
            lastLines.Enqueue(line.PlainText);
            if (lastLines.Count > LogLinesShown) lastLines.Dequeue();
        };
        var career = new ReadyCareer(Nation: arguments.Number("nation", ReadyCareer.Spain));
        var (seed, isOnPaper) = (arguments.Number("seed", 1), arguments.Has("paper"));
        using var life = new Life(seed, isOnPaper, isNewPlayer: !arguments.Has("ready"), career: career);
        if (arguments.Has("wild")) life.Troubles.Add(new Wildness());
        if (arguments.Has("restarts")) life.Troubles.Add(new Restarts(isOnPaper ? SecondsBetweenKillsOnPaper : SecondsBetweenKills));
        if (arguments.Has("faults")) life.Troubles.Add(new BadService());
        try
        {
            life.Person.IsDiligent = !arguments.Has("lazy");
            if (arguments.Has("evenings")) return LiveEvenings(life, arguments.Number("evenings", 1));
            life.LiveTutorial();
            for (var i = 0; i < arguments.Number("matches", 0); i++) Tell(life, life.LiveMatchday);
            for (var i = 0; i < arguments.Number("seasons", arguments.Has("matches") ? 0 : 1); i++)
            {
                if (arguments.Has("ends")) life.SkipToSeasonEnd();
                Tell(life, life.LiveSeason);
            }
            foreach (var trouble in life.Troubles) Console.WriteLine($"{trouble.GetType().Name}: {trouble.Count} times");
            if (life.PlansGivenUp > 0) Console.WriteLine($"he gave up {life.PlansGivenUp} plans that the trouble had spoiled");
            Console.WriteLine($"never came up: {string.Join(", ", life.Person.Seen.Missing(Content.PathOf("layouts")))}");
            return 0;
        }
        catch (Exception error) when (error is StuckException or InvalidOperationException or TimeoutException)
        {
            var picture = Artifacts.PathOf("career-stopped.png");
            Artifacts.KeepScreens(picture);
            foreach (var line in lastLines) Console.Error.WriteLine(line);
            Console.Error.WriteLine($"after {life.Person.Matchdays} matchdays: {error.Message}\nSee {picture}");
            return 1;
        }
    }

    static int LiveEvenings(Life life, int count)
    {
        using var evenings = new Evenings(life);
        for (var number = 1; number <= count; number++)
            Tell(life, () => Console.WriteLine($"evening {number}: {evenings.LiveNext()}; ends in season {Life.Season.AñoActual}"));
        return 0;
    }

    static void Tell(Life life, Action live)
    {
        var (watch, season) = (Stopwatch.StartNew(), CompetitionManager.InstanceOrNone?.TemporadaOrNone?.AñoActual ?? 1);
        live();
        var player = PlayerMNG.Instance;
        var club = DataManager.Instance.Equipos[player.EquipoID];
        var figures = DataManager.Instance.ClubCareerStats;
        var teams = DataManager.Instance.TeamsHistoryStats.Keys.Where(key => key.Item1 == season).Select(key => key.Item2);
        Console.WriteLine($"season {season}: {life.Person.Matchdays} matchdays, {figures.Goals} goals, played for {string.Join(" and ", teams)}, "
            + $"now at {club.Nombre} ({club.GetLeague()?.TLA}, {club.Fuerza}) for {ProgressionMNG.Instance.Contract.CurrentSalary}"
            + $"{(player.ConvocadoSeleccion ? " and his nation" : "")}, level {player.Level}, skills {SkillsMNG.Instance.PlayerSkillsSum:0}, "
            + $"ELO {player.Elo}, {player.getCoins} coins, {player.Gems} gems, waited {life.Person.Waited.TotalHours:0.0} h; "
            + $"{watch.Elapsed.TotalSeconds:0.0} s");
    }
}
