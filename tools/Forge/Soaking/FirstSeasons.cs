/*
 * Plays first seasons on paper for many players and prints how results, difficulties and repeated
 * plays are spread. Run gives each player a season, and the seasons all add to the same three
 * lists, from which the tables are made at the end. In PlaySeason a replaced Decide notes each
 * play of the player and draws lots on whether it succeeds. Each result then goes into the rating
 * and the difficulty model before the next match.
 */
using Game.Testing;

namespace Forge.Soaking;

/// <summary>New players at a club in the middle of the table, through their first season on paper.</summary>
sealed class FirstSeasons
{
    const int Matches = 34, FirstSkill = 20, LastSkill = 33, RatingOfAWin = 25;
    /// <summary>A play that comes again within so many matches is remembered.</summary>
    const int Memory = 5;

    readonly List<(Goals Plan, Goals Score)> ends = [];
    readonly List<(string Kind, string Name, bool IsRepeat)> plays = [];
    readonly List<SCSequenceDifficulty> difficulties = [];

    public void Run(int players, int seed)
    {
        // Each player has a seed of his own, and the first ones keep theirs when more players are
        // asked for.
        for (var player = 0; player < players; player++) PlaySeason(seed + player);
        Console.WriteLine($"{ends.Count} matches of {players} players, whose skills grow from {FirstSkill} to {LastSkill}");
        Shares("planned", ends.Select(end => $"{end.Plan.Outcome}"));
        Shares("plans", ends.Select(end => $"{end.Plan.Own}-{end.Plan.Rival}"));
        Shares("ended", ends.Select(end => $"{end.Score.Outcome}"));
        // The shares here are of the wins alone, as draws and defeats are filtered out.
        Shares("won by", ends.Where(end => end.Score.Lead > 0).Select(end => $"{end.Score.Lead}"));
        Shares("played at", difficulties.Select(difficulty => $"{difficulty}"));
        Console.WriteLine($"  {"",-20}{"share",8}{"plays",8}   again within {Memory} matches");
        foreach (var kind in plays.GroupBy(play => play.Kind).OrderBy(kind => kind.Key)) Repeats(kind.Key, [.. kind]);
        Repeats("all", plays);
    }

    void PlaySeason(int seed)
    {
        using var paper = new PaperMatch(seed, isMidTable: true);
        Debugger.DebugEnabled = false;
        var number = 0;
        // Belongs to one season, so a play that an earlier player saw is no repeat.
        var lastSeen = new Dictionary<string, int>();
        // Held before it is replaced, because the new function passes on to it. Looking it up
        // inside would make the function call itself without end.
        var asHoped = paper.Pitch.Decide;
        paper.Pitch.Decide = play =>
        {
            // Other sequences are neither noted nor left to the lot.
            if (play.sequenceType != SCSequenceType.PlayerGamePlay) return asHoped(play);
            var name = SequenceMNG.LastLoadedSequenceName;
            // Looked up before the entry is overwritten below. A play seen in match 3 is a repeat
            // up to match 7 and new again in match 8, and one that comes twice in the same match
            // is a repeat too. The function reads the loop's own counter, so number is the match
            // being played.
            plays.Add(($"{play.playSequenceType}", name, lastSeen.TryGetValue(name, out var seen) && number - seen < Memory));
            lastSeen[name] = number;
            difficulties.Add(play.DifficultyMode);
            return Dice.Fraction() < ShareScored(play.DifficultyMode) ? asHoped(play) : PaperPitch.Ending.Miss;
        };
        for (var rating = (int)ZVValues.INITIAL_ELO; number < Matches; number++)
        {
            // Skill grows in whole numbers, rounded down: match 17 has 20 + 13 * 17 / 34 = 26.
            TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, FirstSkill + (LastSkill - FirstSkill) * number / Matches, rating);
            paper.Play();
            var goals = MatchINFO.Goals;
            // The plan is turned to the player's side, home or away, so that it can be compared
            // with the score.
            ends.Add((Goals.Of(paper.Match.CurrentMatch!.DesiredResult!.Value, MatchINFO.IsPlayerLocal), goals));
            rating += RatingOfAWin * (int)goals.Outcome;
            Feel(goals.Outcome);
            CompetitionManager.Instance.SimularSiguienteJornadaWithoutSave();
            paper.Career.KeepGoing();
        }
    }

    /// <summary>About what the soak's careless finger scores.</summary>
    static float ShareScored(SCSequenceDifficulty difficulty) => difficulty switch
    {
        SCSequenceDifficulty.HARD => 0.5f,
        SCSequenceDifficulty.VERY_HARD => 0.35f,
        SCSequenceDifficulty.IMPOSSIBLE => 0.05f,
        _ => 0.7f,
    };

    /// <summary>Tells the difficulty model the result, which a match on paper does not do by itself.</summary>
    static void Feel(ResultType outcome)
    {
        if (outcome == ResultType.Victory) DifficultyMNG.Instance.OnMatchVictory();
        else if (outcome == ResultType.Draw) DifficultyMNG.Instance.OnMatchDraw();
        else DifficultyMNG.Instance.OnMatchDefeat();
    }

    static void Shares(string title, IEnumerable<string> all)
    {
        const int mostShown = 6;
        var counts = all.CountBy(what => what).OrderByDescending(count => count.Value).ToList();
        // Summed before the list is cut to the most frequent, so the shares shown may come to less
        // than 100 %.
        var sum = counts.Sum(count => count.Value);
        var shares = counts.Take(mostShown).Select(count => $"{count.Key}: {100f * count.Value / sum:0} %");
        Console.WriteLine($"  {title,-10}{string.Join(", ", shares)}");
    }

    /// <summary>
    /// The share is of all plays noted, the count is of different names, and the last figure is the
    /// part of this group that were repeats. Ten plays with four names, three of them repeats, show
    /// 4 and 30 %.
    /// </summary>
    void Repeats(string title, List<(string Kind, string Name, bool IsRepeat)> some) =>
        Console.WriteLine($"  {title,-20}{100f * some.Count / plays.Count,6:0} %{some.DistinctBy(play => play.Name).Count(),8}"
            + $"{some.Average(play => play.IsRepeat ? 100 : 0),6:0} %");
}
