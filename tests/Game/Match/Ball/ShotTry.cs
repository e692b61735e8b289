using Game.Testing;

namespace Tests.Match.Ball;

/// <summary>A real play in which one attacker shoots from any place, and a scripted finger.</summary>
sealed class ShotTry : IDisposable
{
    public const float GoalLine = 45, HalfGoal = 3.66f, GoalHeight = 2.44f;

    public static readonly Vector3 Front = new(0.5f, 0, 25), Side = new(-11.5f, 0, 32), BoxEdge = new(3, 0, 31.5f);
    public static readonly Vector3 Close = new(-2, 0, 37.5f), Far = new(4.5f, 0, 18);
    public static readonly Vector3[] Places = [Front, Side, BoxEdge, Close, Far];
    public static readonly Vector3 TopCorner = new(3.2f, 2, GoalLine), Wide = new(-4.8f, 1.2f, GoalLine);

    public ShotTry(int seed = 1, float frameSeconds = 1 / 60f)
    {
        Play = new(seed, frameSeconds);
        foreach (var happening in Enum.GetValues<SCEventTypes>()) SCEvents.Subscribe(happening, () => Heard.Add(happening));
    }

    public PlayTry Play { get; }
    public TestGame Game => Play.Game;
    /// <summary>All events since the launch.</summary>
    public List<SCEventTypes> Heard { get; } = [];

    public static BallController Controller => BallController.Instance;
    public static BallMovementMode BallMode => Controller.Ball.MovementMode;
    public static PorteroIA Keeper => AIManager.Instance.EnemyGoalkeeper!;
    public static Camera MatchCamera => ZVCamera.Instance.Camera;
    public static ReplayMNG Replay => ReplayMNG.Instance;
    public bool IsGoal => Heard.Contains(SCEventTypes.BallGoal);

    public int Count(SCEventTypes happening) => Heard.Count(heard => heard == happening);

    /// <param name="mates">Where other attackers stand.</param>
    public static SCSequenceConfig From(
        Vector3 place, SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL, bool mayShoot = true, params Vector3[] mates)
    {
        var toGoal = new Vector3(0, 0, GoalLine) - place;
        var others = string.Concat(mates.Select((mate, i) =>
            $$""", { "position": "{{mate.ToPlayText()}}", "rotation": "(0.0, 0.0, 0.0, 1.0)", "rol": "MP", "id": "{{i + 1}}" }"""));
        var description = $$"""
            {
              "attack": [{ "position": "{{place.ToPlayText()}}", "rotation": "{{Turn.Towards(toGoal).ToPlayText()}}",
                           "rol": "DC", "start": "true", "player": "true", "id": "0" }{{others}}],
              "defense": [], "controlPoints": [], "goalkeeperPos": "(0, 0, 43.75)",
              "actionPoints": [{ "position": "{{place.ToPlayText()}}", "size": "(4, 4, 4)", "Id": "0",
                "PlayerLookAt": "{{toGoal.ToPlayText()}}", "CameraLookAt": "{{toGoal.ToPlayText()}}",
                "AllowShoot": "{{mayShoot}}", "AllowPass": "{{!mayShoot}}", "MinigameType": "None",
                "ApplyMaxLowShootDistance": "True", "MaxLowShootDistance": "{{(toGoal.Length() + 2).ToPlayText()}}",
                "ApplyMinDistance": "False", "MinDistance": "0", "ApplyMaxLowPassDistance": "False", "MaxLowPassDistance": "0" }]
            }
            """;
        return TryoutPlay.Request(description, SCTypes.SequenceType.Shoot, difficulty);
    }

    /// <summary>With all that a match shows after a goal, and its time for a retry.</summary>
    public static SCSequenceConfig InFull(SCSequenceConfig request) =>
        request with { skipCelebration = false, skipGoalReplay = false, maxReplayTime = SCPublicParams.Instance.REPLAY_TIME };

    public void Freeze(Vector3 place, SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL) => Freeze(From(place, difficulty));

    /// <summary>Breaks off what goes on, launches a play, and waits until time stands still and the view is at rest.</summary>
    public void Freeze(SCSequenceConfig request)
    {
        VuruduCore.StopSequence();
        Heard.Clear();
        Play.Launch(request);
        Play.Continue();
        ZVCamera.Instance.FadeIn(0, 0);
        Game.Seconds(0.7f);
    }

    public void Swipe(Vector3 target, float bulge = 0) => Play.Swipe(target, bulge);

    /// <summary>Until the ball is in the net, out or held.</summary>
    public void Fly(Action? eachFrame = null) => Game.Until(() =>
    {
        eachFrame?.Invoke();
        return Controller.IsDone;
    });

    /// <summary>A whole try. Returns whether it was a goal.</summary>
    public bool Scores(SCSequenceConfig request, Vector3 target, float bulge = 0)
    {
        Freeze(request);
        Swipe(target, bulge);
        Game.Until(() => IsGoal || SequenceMNG.Instance.FailInProgress);
        return IsGoal;
    }

    public void MissUntilOffer()
    {
        Swipe(Wide);
        Game.Until(() => Replay.ReplayOn);
    }

    public void Dispose() => Play.Dispose();
}
