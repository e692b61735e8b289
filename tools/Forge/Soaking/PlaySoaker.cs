using Game.Testing;

namespace Forge.Soaking;

/// <summary>Tries plays again and again with a finger that aims well and badly. Each try must end, and none in an error.</summary>
sealed class PlaySoaker(SoakSetup setup, Commentary? commentary = null) : IDisposable
{
    const float LongestPlaySeconds = 120;
    const int TriesBetweenRetries = 3;
    /// <summary>A careless finger: the share of its swipes that go anywhere, and the metres by which the others stray.</summary>
    const float WildShare = 0.15f, Scatter = 1.4f;

    PlayTry? table;
    Outcome outcome;
    bool isBuilt, stoodStill, cameToShot, wasRefused;
    int passes, passesToNearest;
    /// <summary>What was not in the picture at a stop.</summary>
    string? hidden;
    /// <summary>Who was called for a pass at a stop, though one to his feet would have been refused.</summary>
    Agent? outOfReach;
    /// <summary>The team-mate nearest to the end of the last swipe.</summary>
    Agent? meant;
    float widestTouch;
    int luck;

    public SoakSetup Setup => setup;
    public List<Attempt> Attempts { get; } = [];
    public List<Fault> Faults { get; } = [];

    /// <summary>The try with a number has the same swipes at each difficulty and frame rate.</summary>
    public void Try(StoredPlay play, SCSequenceDifficulty difficulty, int number)
    {
        table ??= Open();
        Dice.Seed(luck = setup.Seed * 100_000 + number * 10);
        outcome = Outcome.Lost;
        isBuilt = stoodStill = cameToShot = wasRefused = false;
        passes = passesToNearest = 0;
        hidden = null;
        meant = outOfReach = null;
        widestTouch = 0;
        var when = $"{difficulty}, try {number}";
        commentary?.Tell($"== {play.Name} at {when}");
        commentary?.LearnNames(play);
        try
        {
            var attempt = Play(table, play, difficulty);
            Finish(table, takesRetry: !setup.IsCareful && number % TriesBetweenRetries == 0);
            Attempts.Add(attempt);
            commentary?.Tell($"== {attempt.Outcome}");
            if (FaultOf(attempt) is { } fault) Faults.Add(new(play.Name, fault, when));
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException)
        {
            Faults.Add(new(play.Name, error.Message.Split('\n')[0], when));
            commentary?.Tell(error.Message);
            // What is left of a broken game must not spoil the next try.
            Dispose();
        }
    }

    Attempt Play(PlayTry game, StoredPlay play, SCSequenceDifficulty difficulty)
    {
        var start = Clock.Game;
        game.Launch(WithPowers(play.Request(difficulty)));
        game.Game.Until(() => game.IsOver || IsRetryOffered, LongestPlaySeconds);
        var result = SequenceMNG.Instance.SequenceResultData;
        if (result.playerGoal) outcome = Outcome.Goal;
        return new(play, difficulty, outcome, Clock.Game - start, cameToShot, KickOf(result), widestTouch, passes, passesToNearest);
    }

    static bool IsRetryOffered => ReplayMNG.InstanceOrNone is { ReplayOn: true };

    /// <summary>Lets the play run to its end. A retry does not count in the table, but it must end as well.</summary>
    static void Finish(PlayTry game, bool takesRetry)
    {
        if (takesRetry && IsRetryOffered)
        {
            ReplayMNG.Instance.LaunchRetry();
            game.Game.Until(() => game.IsOver || IsRetryOffered, LongestPlaySeconds);
        }
        if (IsRetryOffered) ReplayMNG.Instance.CancelRetry();
    }

    SCSequenceConfig WithPowers(SCSequenceConfig request)
    {
        if (request.playSequenceType is SCTypes.SequenceType.Divided or SCTypes.SequenceType.DividedFail) return request;
        if (setup.TheirPower is { } theirs) request.EnemyTeamPower = theirs;
        if (setup.OurPower is { } ours)
        {
            var skill = ours / 100f;
            request = request with { PlayerTeamPower = ours, PlayerSkills = new(skill, skill, skill, skill, skill) };
        }
        if (setup.Anticipation is { } reading) request.PlayerSkills = request.PlayerSkills with { Anticipation = reading / 100f };
        return request;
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
        if (setup.IsCareful && hidden is not null) return $"{hidden} was not in the picture";
        if (setup.IsCareful && outOfReach is not null) return $"{attempt.Play.NamesById()[outOfReach.Id]} was marked for a pass, out of reach";
        if (setup.IsCareful && wasRefused && setup is { Shots: not ShotHabit.Rolled, Passes: not (PassHabit.Astray or PassHabit.Opponent) })
            return "a good swipe was refused";
        if (attempt.Play.MustMiss && attempt.IsGoal) return "must miss, and scored";
        return attempt.Play.MustScore && !attempt.IsGoal ? "must score, and did not" : null;
    }

    PlayTry Open()
    {
        var opened = new PlayTry(setup.Seed, 1f / setup.FramesASecond);
        var player = opened.AddAutoPlayer();
        if (setup.IsWide) Window.Resize(new(1280, 720));
        player.Habit = setup.Passes;
        player.Shots = setup.Shots;
        if (!setup.IsCareful)
        {
            player.WildShare = WildShare;
            player.Scatter = Scatter;
        }
        if (setup.Finisher is { } finisher) player.Finisher = finisher;
        player.Aiming += OnAiming;
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, () => isBuilt = true);
        SCEvents.Subscribe(SCEventTypes.BallReadyToLaunch, () => Dice.Seed(++luck));
        SCEvents.Subscribe(SCEventTypes.BallLaunched, () => cameToShot |= BallController.Instance.SwipeMode == SwipeMode.Shoot);
        SCEvents.Subscribe(SCEventTypes.BallSwipeFailed, () => wasRefused = true);
        SCEvents.Subscribe(SCEventTypes.AgentControl, () => player.Run(MeasureTouch()));
        SCEvents.Subscribe(SCEventTypes.AgentControl, CheckReceiver);
        SCEvents.Subscribe(SCEventTypes.AgentInterceptionKick, CheckReceiver);
        SCEvents.Subscribe(SCEventTypes.BallOut, OnBallOut);
        SCEvents.Subscribe(SCEventTypes.GoalkeeperCatch, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.BallCollidedGoalkeeper, () => outcome = Outcome.Saved);
        SCEvents.Subscribe(SCEventTypes.Offside, () => outcome = Outcome.Offside);
        Log.Written += line => stoodStill |= line.Text.Contains(StandstillWatch.Message);
        commentary?.Follow(player);
        return opened;
    }

    IEnumerator<Wait> MeasureTouch()
    {
        if (AIManager.Instance.AgentWithBall is not { } receiver) yield break;
        // The touch is told before the physics step has moved the ball, so the gap is measured after that step.
        yield return Wait.PhysicsStep;
        var gap = BallController.Instance.CurrentBallPosition() - receiver.Object.Position;
        widestTouch = Math.Max(widestTouch, (gap with { Y = 0 }).Length());
    }

    /// <summary>A parried ball counts as out soon after, and stays a save.</summary>
    void OnBallOut()
    {
        if (outcome != Outcome.Saved) outcome = Outcome.Out;
    }

    void CheckReceiver()
    {
        if (AIManager.Instance.AgentWithBall is { IsAttacker: true } receiver && meant is not null)
        {
            passes++;
            if (receiver == meant) passesToNearest++;
            else commentary?.Tell("another man than the nearest has it");
        }
        meant = null;
    }

    void OnAiming(Vector3 target)
    {
        var ball = BallController.Instance;
        var passer = ball.ShootingAgent!;
        var mates = AIManager.Instance.AttackAgents.Where(mate => mate != passer);
        meant = ball.AllowPass ? mates.MinBy(mate => Vector3.Distance(mate.Object.Position, target)) : null;
        hidden ??= StopPicture.Hidden(setup.Passes is PassHabit.Astray or PassHabit.Opponent ? null : target);
        outOfReach ??= StopPicture.OutOfReach();
    }

    /// <summary>Closes its game, for only one can be open at a time. The next try opens another.</summary>
    public void Dispose()
    {
        table?.Dispose();
        table = null;
    }
}
