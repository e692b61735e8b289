/*
 * Prints how a simulated career goes and keeps a trail of the game's log for the moment it breaks.
 * From construction to Dispose, Keep hears each log line, writes it to the optional file and holds
 * the latest ones in memory. Follow runs a stretch of the career, and when that fails in an
 * expected way TellOfFailure saves the screen and prints the lines held. The static methods print
 * progress and closing figures from the life and the game's managers, and need no instance.
 */
using System.Diagnostics;
using Engine.Testing;
using Game.Testing;

namespace Forge.Soaking;

/// <summary>What "forge career" prints, and the log that it keeps for the case that the career breaks.</summary>
sealed class CareerReport : IDisposable
{
    const int LogLinesShown = 12;

    /// <summary>
    /// Oldest first, so that a failure prints the lines in the order in which they came.
    /// </summary>
    readonly Queue<string> lastLines = [];
    readonly StreamWriter? log;

    /// <param name="logFile">Gets all that the game logs.</param>
    public CareerReport(string? logFile)
    {
        // Without a file name there is no writer, and the log lives only in the queue. The file is
        // opened before the subscription, so a path that cannot be opened leaves no handler
        // behind.
        log = logFile is null ? null : new(logFile);
        Log.Written += Keep;
    }

    void Keep(LogLine line)
    {
        // The line endings are replaced in the whole text, so a message of several lines takes one
        // line in the file. The queue keeps the message as it came.
        log?.WriteLine($"{Clock.Real:0.0} {line.PlainText}".ReplaceLineEndings(" "));
        lastLines.Enqueue(line.PlainText);
        // The thirteenth message pushes out the first.
        if (lastLines.Count > LogLinesShown) lastLines.Dequeue();
    }

    /// <summary>Lives a stretch of the career, and tells where he stands after it.</summary>
    public static void TellAfter(Life life, Action live)
    {
        // An exception from live leaves this method before anything is printed.
        var watch = Stopwatch.StartNew();
        live();
        // Read only after live has run, so that the figures show the state at the end of the
        // stretch.
        var (player, world, cards) = (PlayerMNG.Instance, DataManager.Instance, InventoryManager.Instance);
        var club = world.Equipos[player.EquipoID];
        // An empty slot gives no error, just a blank in place of the card's ID and level.
        var deck = new CardBase?[] { cards.EquippedBoots, cards.EquippedTrainer }.Select(card => $"{card?.ID} {card?.CurrentLevel}");
        // A league that is not a Liga leaves the division blank.
        Console.WriteLine($"after {life.Person.Matchdays} matchdays, season {Life.Season.AñoActual}: {world.ClubCareerStats.Goals} goals, "
            + $"at {club.Nombre} ({club.GetLeague()?.TLA} {(club.GetLeague() as Liga)?.Division}, strength {club.Fuerza})"
            + $"{(player.ConvocadoSeleccion ? " and his nation" : "")}, level {player.Level}, ELO {player.Elo}, "
            + $"skills {SkillsMNG.Instance.PlayerSkillsSum:0} with {string.Join(" and ", deck)}, {player.getCoins} coins, "
            + $"{player.Gems} gems, {cards.PlayerCards.Values.Count(card => card.IsAtMaxLevel())} of "
            + $"{CardsManager.Instance.CardsDictionary.Count} cards at their highest level; {watch.Elapsed.TotalSeconds:0.0} s");
    }

    public static void TellOf(Pace pace)
    {
        Console.WriteLine($"a top club: {Since(pace.TopClubFrom)}; his national team: {Since(pace.NationFrom)}");
        TellList("promises of the pace that were missed", pace.Misses());

        static string Since(int? season) => season is null ? "not reached" : $"from season {season}";
    }

    public static void TellOfEnd(Life life)
    {
        foreach (var trouble in life.Troubles) Console.WriteLine($"{trouble.GetType().Name}: {trouble.Count} times");
        // Printed only when there is something to tell, unlike the lists below, which say "none".
        if (life.PlansGivenUp > 0) Console.WriteLine($"he gave up {life.PlansGivenUp} plans that the trouble had spoiled");
        var deeds = life.Person.Deeds;
        Console.WriteLine($"{deeds.Retries} retries bought; {deeds.ChallengeWins} of {deeds.ChallengeMatches} matches of challenges won");
        foreach (var line in life.Auditor.Challenges.Lines) Console.WriteLine($"  {line}");
        TellList("messages that came", life.Person.Messages.Came);
        TellList("messages that can come and did not", life.Person.Messages.Missing);
        TellList("layouts that a player can reach and that never came up", life.Person.Layouts.Missing(Content.PathOf("layouts")));
    }

    /// <summary>
    /// An empty list still gets its line, as "title: none", so that nothing missing can be told
    /// from nothing printed.
    /// </summary>
    static void TellList(string title, IEnumerable<string> items) =>
        Console.WriteLine($"{title}: {string.Join(", ", items.DefaultIfEmpty("none"))}");

    /// <summary>Returns false, and says why, when the career breaks.</summary>
    public bool Follow(Life life, Action live)
    {
        // Only these three kinds of exception count as a broken career and turn into false.
        // Another kind goes on to the caller, with no picture or log lines from here.
        try
        {
            live();
            return true;
        }
        catch (Exception error) when (error is StuckException or InvalidOperationException or TimeoutException)
        {
            TellOfFailure(life, error);
            return false;
        }
    }

    void TellOfFailure(Life life, Exception error)
    {
        var picture = Artifacts.PathOf("career-stopped.png");
        Artifacts.KeepScreens(picture);
        // These go to the error stream, apart from the report on standard output.
        foreach (var line in lastLines) Console.Error.WriteLine(line);
        Console.Error.WriteLine($"after {life.Person.Matchdays} matchdays: {error.Message}\nSee {picture}");
    }

    public void Dispose()
    {
        // Unsubscribes first, since a line logged after the writer has closed would fail in Keep.
        Log.Written -= Keep;
        log?.Dispose();
    }
}
