/*
 * Plays a run of matches with invented players, checks each against the rules of a match and sums
 * them up. A subclass supplies the fixture in Arrange and the match itself in Play, while Run sets
 * the order and the timing. The score and the player's figures come from MatchINFO, which is
 * shared and tells of the current match, so they are gathered before the next one begins. Report
 * reads what Run has collected and comes after it.
 */
using System.Diagnostics;

namespace Forge.Soaking;

/// <summary>Plays many matches with all sorts of players, counts how they end, and notes each that breaks a rule.</summary>
abstract class MatchSoaker : IDisposable
{
    const int MostFaultsShown = 20;

    readonly List<(Goals Score, int Chances, int LastMinute, int Goals, int Assists, int Passes)> ends = [];
    /// <summary>
    /// Runs only during Play and adds up over the matches, so the speed leaves out arranging and
    /// checking.
    /// </summary>
    readonly Stopwatch watch = new();

    public List<string> Faults { get; } = [];
    public double MatchesASecond => ends.Count / watch.Elapsed.TotalSeconds;
    protected TimeSpan Taken => watch.Elapsed;

    /// <summary>Finds the fixture of a match. This is not counted in the match's measured time.</summary>
    protected abstract void Arrange(int number);
    /// <summary>From the plan to the final whistle.</summary>
    protected abstract ZVMatch Play();
    public abstract void Dispose();

    public void Run(int count)
    {
        for (var number = 1; number <= count; number++)
        {
            Arrange(number);
            InventPlayer();
            watch.Start();
            var match = Play();
            watch.Stop();
            ends.Add((MatchINFO.Goals, match.Chances.Count, match.CurrentMinute,
                MatchINFO.PlayerGoals, MatchINFO.PlayerAssists, MatchINFO.PlayerPass));
            // FaultsOf is lazy, and AddRange makes it run here, while MatchINFO still holds this
            // match.
            Faults.AddRange(FaultsOf(match).Select(fault => $"match {number}: {fault}"));
        }
    }

    static void InventPlayer()
    {
        // Six in ten are made starters outright, and the rest draw from all states, starter
        // included, so starters come to more than 60 %.
        var status = Dice.Fraction() < 0.6f ? PlayerMatchState.StartingPlayer : Dice.Pick(Enum.GetValues<PlayerMatchState>());
        TrialCareer.SetPlayer(status, skill: Dice.Whole(15, 70), elo: Dice.Whole(500, 3000));
        TrialCareer.SetRelationship(RelacionesMNG.TEAM, Dice.Whole(0, 101));
        TrialCareer.Equip(Dice.Pick([Tactics.Direct, Tactics.Counter, Tactics.Possession]), Dice.Whole(1, 8));
        TrialCareer.Equip(Dice.Pick([Tactics.Zone, Tactics.Press, Tactics.Lockdown]), Dice.Whole(1, 8));
        // Drawn afresh, so that the mood left by one match does not carry into the next.
        DifficultyMNG.Instance.Frustation = Dice.Between(-1, 1);
    }

    static IEnumerable<string> FaultsOf(ZVMatch match)
    {
        var isCup = MatchINFO.CurrentCompetition is FaseEliminatoria;
        // A knockout match may go on as far as the shoot-out, while any other has to end with the
        // second half.
        var lastMinute = (isCup ? MatchPeriod.Shootout : MatchPeriod.SecondHalf).LastMinute;
        foreach (var (minute, chance) in match.Chances)
        {
            // The tighter of two limits holds: the end of the match and the end of the period to
            // which the minute belongs. A league chance after the second half fails by the first.
            if (minute < 0 || minute > Math.Min(lastMinute, MatchPeriod.Of(minute).LastMinute))
                yield return $"minute {minute} is in no half";
            if (!chance.IsFinished()) yield return $"the chance of minute {minute} was not played to its end";
        }
        var fixture = MatchINFO.Encuentro!;
        // The result is kept in two places, and the fixture must both be marked as played and hold
        // the same goals.
        if (!fixture.EncuentroJugado || new MatchResult(fixture.GolesLocal, fixture.GolesVisitante) != MatchINFO.Result)
            yield return $"the fixture says {fixture}, the match {MatchINFO.Result}";
        // A draw is a fault only in a tie of a single match in which the player took part. One leg
        // of several may end level.
        var mustBeWon = isCup && MatchINFO.CurrentCompetition!.FormatoPartidos == FormatoPartidos.PartidoUnico && !match.IsWithoutPlayer;
        if (mustBeWon && MatchINFO.Result.IsDraw()) yield return "a cup match ended level";
    }

    public virtual void Report()
    {
        Console.WriteLine($"{ends.Count} matches, {MatchesASecond:0.#} a second");
        foreach (var outcome in ends.GroupBy(end => end.Score.Outcome).OrderByDescending(outcome => outcome.Key))
            Console.WriteLine($"  {outcome.Key,-12}{100f * outcome.Count() / ends.Count,3:0} %");
        // Needs at least one match, as Average and Max throw on an empty list.
        Console.WriteLine($"  goals       {ends.Average(end => end.Score.Own):0.0} to {ends.Average(end => end.Score.Rival):0.0}");
        Console.WriteLine($"  chances     {ends.Average(end => end.Chances):0.0}, at most {ends.Max(end => end.Chances)}");
        Console.WriteLine($"  the player  {ends.Sum(end => end.Goals)} goals, {ends.Sum(end => end.Assists)} assists, "
            + $"{ends.Sum(end => end.Passes)} passes");
        // A match that went to a shoot-out is counted here as well as in the next line, since its
        // last minute is also past the second half.
        Console.WriteLine($"  extra time  {ends.Count(end => end.LastMinute > MatchPeriod.SecondHalf.LastMinute)}");
        Console.WriteLine($"  shoot-outs  {ends.Count(end => end.LastMinute >= MatchPeriod.Shootout.FirstMinute)}");
        Console.WriteLine(Faults.Count == 0 ? "Every rule of a match has held." : $"{Faults.Count} faults:");
        // The count above covers all the faults, though only the first twenty are listed.
        foreach (var fault in Faults.Take(MostFaultsShown)) Console.WriteLine($"  {fault}");
    }
}
