using Game.Testing;

namespace Forge.Soaking;

/// <summary>Tries plays again and again with a finger that aims well and badly. Each try must end, and none in an error.</summary>
sealed class PlaySoaker(int seed, bool isCareful, Commentary? commentary) : IDisposable
{
    const float FrameSeconds = 1 / 30f, LongestPlaySeconds = 120;
    /// <summary>A careless finger: the share of its swipes that go anywhere, and the metres by which the others stray.</summary>
    const float WildShare = 0.15f, Scatter = 1.4f;

    PlayTry? table;
    Outcome outcome;
    bool isBuilt, stoodStill, cameToShot, isAimHidden;

    public List<Attempt> Attempts { get; } = [];
    public List<string> Faults { get; } = [];

    /// <summary>The try with a number has the same swipes at each difficulty.</summary>
    public void Try(StoredPlay play, SCSequenceDifficulty difficulty, int number)
    {
        table ??= Open();
        Dice.Seed(seed * 1000 + number);
        outcome = Outcome.Lost;
        isBuilt = stoodStill = cameToShot = isAimHidden = false;
        var what = $"{play.Name} at {difficulty}, try {number}";
        commentary?.Tell($"== {what}");
        try
        {
            var attempt = Play(table, play, difficulty);
            Attempts.Add(attempt);
            commentary?.Tell($"== {attempt.Outcome}");
            if (FaultOf(attempt) is { } fault) Faults.Add($"{what}: {fault}");
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException)
        {
            Faults.Add($"{what}: {error.Message.Split('\n')[0]}");
            commentary?.Tell(error.Message);
            // What is left of a broken game must not spoil the next try.
            Dispose();
        }
    }

    Attempt Play(PlayTry game, StoredPlay play, SCSequenceDifficulty difficulty)
    {
        var start = Clock.Game;
        game.Launch(play.Request(difficulty));
        game.Game.Until(() => game.IsOver, LongestPlaySeconds);
        var result = game.Result;
        return new(play, difficulty, result.playerGoal ? Outcome.Goal : outcome, Clock.Game - start, cameToShot, KickOf(result));
    }

    static string KickOf(SCSequenceResult result) => result switch
    {
        { headerGoal: true } => "header",
        { volleyGoal: true } => "volley",
        { scissorKickGoal: true } => "overhead",
        _ => "",
    };

    string? FaultOf(Attempt attempt)
    {
        if (!isBuilt) return "could not be built";
        if (stoodStill) return "stood still";
        if (isCareful && isAimHidden) return "the place to play to was not in the picture";
        var isGoal = attempt.Outcome == Outcome.Goal;
        if (attempt.Play.IsAutomatic && isGoal == attempt.Play.MustMiss) return isGoal ? "must miss, and scored" : "must score, and did not";
        return null;
    }

    PlayTry Open()
    {
        var opened = new PlayTry(seed, FrameSeconds);
        var player = opened.AddAutoPlayer();
        if (!isCareful) (player.WildShare, player.Scatter) = (WildShare, Scatter);
        player.Aiming += target => isAimHidden |= !IsInPicture(target);
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, () => isBuilt = true);
        SCEvents.Subscribe(SCEventTypes.BallLaunched, () => cameToShot |= BallController.Instance.SwipeMode == SwipeMode.Shoot);
        SCEvents.Subscribe(SCEventTypes.BallOut, OnBallOut);
        SCEvents.Subscribe(SCEventTypes.GoalkeeperCatch, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.BallCollidedGoalkeeper, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.Offside, () => outcome = Outcome.Offside);
        Log.Written += line => stoodStill |= line.Text.Contains(SequenceMNG.StandstillMessage);
        commentary?.Follow(player);
        return opened;
    }

    /// <summary>A parried ball counts as out soon after, and stays a save.</summary>
    void OnBallOut()
    {
        if (outcome != Outcome.Saved) outcome = Outcome.Out;
    }

    static bool IsInPicture(Vector3 place) =>
        ZVCamera.Instance.Camera.ToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    public void Dispose()
    {
        table?.Dispose();
        table = null;
    }
}
