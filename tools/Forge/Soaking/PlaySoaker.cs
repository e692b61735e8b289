using Game.Testing;

namespace Forge.Soaking;

enum Outcome { Goal, Saved, Out, Lost, Offside }

/// <summary>Plays many plays with a finger that aims well and badly, and counts how they end. Each must end, and none in an error.</summary>
sealed class PlaySoaker(int seed, bool tellsCourse, string[] tags)
{
    const float LongestPlay = 90;
    /// <summary>Some swipes start beside the ball, are too short or go the wrong way.</summary>
    const float BadSwipes = 0.15f;

    static readonly SCSequenceDifficulty[] difficulties = [SCSequenceDifficulty.TUTORIAL, SCSequenceDifficulty.EASY, SCSequenceDifficulty.NORMAL, SCSequenceDifficulty.HARD, SCSequenceDifficulty.VERY_HARD, SCSequenceDifficulty.IMPOSSIBLE];

    readonly List<(StoredPlay Play, SCSequenceDifficulty Difficulty, Outcome Outcome, float Seconds)> ends = [];
    readonly List<string> complaints = [];
    Outcome outcome;
    bool isBuilt;

    public List<string> Faults { get; } = [];

    public void Run(IEnumerable<StoredPlay> plays, int swipes)
    {
        var table = Open();
        foreach (var play in plays)
            foreach (var difficulty in play.IsAutomatic ? [SCSequenceDifficulty.NORMAL] : difficulties)
            {
                // The same swipes at each difficulty.
                Dice.Seed(seed);
                for (var made = 0; made < swipes;)
                {
                    made += Math.Max(1, Play(table, play, difficulty));
                    if (!table.IsBroken) continue;
                    // What is left of a broken game must not spoil the next play.
                    table.Dispose();
                    table = Open();
                    break;
                }
            }
        table.Dispose();
    }

    PlayTry Open()
    {
        var table = new PlayTry(seed, frameSeconds: 1 / 30f);
        Listen();
        return table;
    }

    void Listen()
    {
        SCEvents.Subscribe(SCEventTypes.BallOut, () => outcome = Outcome.Out);
        SCEvents.Subscribe(SCEventTypes.GoalkeeperCatch, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.BallCollidedGoalkeeper, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.Offside, () => outcome = Outcome.Offside);
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, () => isBuilt = true);
        Log.Written += line =>
        {
            if (tags.Contains(line.Tag)) Tell($"      {line.PlainText}");
            if (line.Level == LogLevel.Error && (tellsCourse || line.Text.Contains(SequenceMNG.StandstillMessage))) complaints.Add(line.PlainText);
        };
        if (!tellsCourse) return;
        foreach (var what in Enum.GetValues<SCEventTypes>()) SCEvents.Subscribe(what, () => Tell($"{what}{Holder()}"));
    }

    static string Holder() => AIManager.InstanceOrNone?.AgentWithBall.OrNone() is { } agent ? $" ({agent.Object.Name} at {agent.Object.Position.X:0} {agent.Object.Position.Z:0})" : "";
    static void Tell(string what) => Console.WriteLine($"{Clock.Game,7:0.00}  {what}");

    /// <summary>Answers how many swipes it took.</summary>
    int Play(PlayTry table, StoredPlay play, SCSequenceDifficulty difficulty)
    {
        var (start, swipes) = (Clock.Game, 0);
        (outcome, isBuilt) = (Outcome.Lost, false);
        complaints.Clear();
        if (tellsCourse) Tell($"== {play.Name}, {difficulty}");
        try
        {
            table.Launch(Request(play, difficulty));
            for (table.Continue(LongestPlay); !table.IsOver; table.Continue(LongestPlay))
            {
                swipes++;
                Swipe(table);
            }
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException)
        {
            Faults.Add($"{play.Name} at {difficulty}: {error.Message.Split('\n')[0]}");
            if (tellsCourse) Tell(error.Message);
            table.IsBroken = true;
            return 0;
        }
        if (tellsCourse) complaints.ForEach(Tell);
        if (!isBuilt || complaints.Exists(line => line.Contains(SequenceMNG.StandstillMessage))) Faults.Add($"{play.Name} at {difficulty}: {(isBuilt ? "stood still" : "could not be built")}");
        if (table.Result.playerGoal) outcome = Outcome.Goal;
        if (tellsCourse) Tell($"== {outcome}");
        ends.Add((play, difficulty, outcome, Clock.Game - start));
        return swipes;
    }

    static SCSequenceConfig Request(StoredPlay play, SCSequenceDifficulty difficulty) => play.IsAutomatic
        ? PlayTry.Request(play.Description, difficulty: difficulty) with { sequenceType = play.Type == $"{SCTypes.AutoplayType.Fail}" ? SCSequenceType.MissedGoalCinematic : SCSequenceType.GoalCinematic }
        : PlayTry.Request(play.Description, Enum.Parse<SCTypes.SequenceType>(play.Type), difficulty);

    void Swipe(PlayTry table)
    {
        var ball = BallController.Instance.CurrentBallPosition();
        var target = Dice.Fraction() < BadSwipes ? Anywhere(ball) : BallController.Instance.AllowPass ? Pass(ball) : Shot();
        if (tellsCourse) Tell($"-> {target.X:0.0} {target.Y:0.0} {target.Z:0.0}");
        table.Swipe(target, bulge: Dice.Between(-0.08f, 0.08f), seconds: Dice.Between(0.12f, 0.4f));
        // A refused swipe shows why, and then the next one counts.
        table.Game.Seconds(table.IsWaitingForSwipe ? 1 : 0);
    }

    static Vector3 Shot() => new(Dice.Between(-4, 4), Dice.Between(0.1f, 2.6f), 45);
    static Vector3 Anywhere(Vector3 ball) => ball + new Vector3(Dice.Between(-15, 15), 0, Dice.Between(-5, 20));

    /// <summary>To a team-mate in reach, or to where he runs.</summary>
    static Vector3 Pass(Vector3 ball)
    {
        var mates = SequenceMNG.Instance.AttackAgents.Select(mate => mate.Get<Agent>())
            .Where(mate => mate != AIManager.Instance.AgentWithBall && Vector3.Distance(mate.Object.Position, ball) is > 6 and < 40)
            .Select(mate => mate.DesmarkPoint ?? mate.Object.Position + new Vector3(0, 0, Dice.Between(0, 4))).ToList();
        return mates.Count == 0 ? Shot() : Dice.Pick(mates);
    }

    public void Report()
    {
        Console.WriteLine($"{"",-24}{string.Join("", difficulties.Select(difficulty => $"{difficulty,-14}"))}");
        foreach (var kind in ends.GroupBy(end => end.Play.Kind))
        {
            Row($"{kind.Key}, goals", of => Share(of, Outcome.Goal));
            Row("  saved", of => Share(of, Outcome.Saved));
            Row("  out", of => Share(of, Outcome.Out));
            Row("  lost or offside", of => Share(of, Outcome.Lost, Outcome.Offside));
            Row("  seconds", of => $"{of.Average(end => end.Seconds):0.0}");

            void Row(string what, Func<List<(StoredPlay Play, SCSequenceDifficulty Difficulty, Outcome Outcome, float Seconds)>, string> cell) =>
                Console.WriteLine($"{what,-24}{string.Join("", difficulties.Select(difficulty => kind.Where(end => end.Difficulty == difficulty).ToList() is { Count: > 0 } of ? $"{cell(of),-14}" : $"{"",-14}"))}");
        }
        Console.WriteLine($"{ends.Count} plays ended, {Faults.Count} did not");
        foreach (var fault in Faults) Console.WriteLine($"  {fault}");

        static string Share(List<(StoredPlay Play, SCSequenceDifficulty Difficulty, Outcome Outcome, float Seconds)> of, params Outcome[] outcomes) =>
            $"{100f * of.Count(end => outcomes.Contains(end.Outcome)) / of.Count:0} %";
    }
}
