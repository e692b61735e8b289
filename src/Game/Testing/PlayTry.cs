using Engine.Testing;

namespace Game.Testing;

/// <summary>One play after the other without a window, with a finger that aims at places on the pitch.</summary>
public sealed class PlayTry : IDisposable
{
    readonly TestGame game;

    public PlayTry(int seed = 1, float frameSeconds = 1 / 60f)
    {
        game = new(seed, frameSeconds);
        Window.Resize(new(540, 960));
        game.Load("Global_Persistant");
        SCEvents.Subscribe(SCEventTypes.BallReadyToLaunch, () => IsWaitingForSwipe = !SequenceMNG.Instance.Autoplay);
        SCEvents.Subscribe(SCEventTypes.BallLaunched, () => IsWaitingForSwipe = false);
    }

    /// <summary>Time stands still, and the user has the ball.</summary>
    public bool IsWaitingForSwipe { get; private set; }
    public bool IsOver { get; private set; }
    public SCSequenceResult Result { get; private set; }
    /// <summary>An error happened or a play did not end: nothing that follows counts.</summary>
    public bool IsBroken { get; set; }
    public TestGame Game => game;

    public void Launch(SCSequenceConfig config)
    {
        (IsOver, IsWaitingForSwipe, Result) = (false, false, default);
        VuruduCore.LaunchSequence(config, result => (IsOver, Result) = (true, result));
    }

    /// <summary>A play as a match asks for it, without the long celebration.</summary>
    public static SCSequenceConfig Request(string description, SCTypes.SequenceType kind = SCTypes.SequenceType.Attack, SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL) => new()
    {
        sequenceJson = description,
        playSequenceType = kind,
        DifficultyMode = difficulty,
        PlayerTeamPower = 60,
        EnemyTeamPower = 60,
        PlayerSkills = new(0.5f, 0.5f, 0.5f, 0.5f, 0.5f),
        useTimeStop = true,
        drawShootZone = true,
        ReplayEnabled = true,
        maxReplayTime = 1,
        skipCelebration = true,
        skipGoalReplay = true,
    };

    /// <summary>Runs frames until time stops for a swipe or the play is over.</summary>
    public void Continue(float atMostSeconds = 60) => game.Until(() => IsWaitingForSwipe || IsOver, atMostSeconds);

    /// <summary>Draws from the ball to a point of the world. A bulge is the share of the way by which the finger strays to the right.</summary>
    public void Swipe(Vector3 target, float bulge = 0, float seconds = 0.25f)
    {
        var camera = ZVCamera.Instance.Camera;
        Vector2 from = camera.ToScreen(BallController.Instance.CurrentBallPosition()), to = camera.ToScreen(target);
        var aside = new Vector2(from.Y - to.Y, to.X - from.X) * bulge;
        Vector2 At(float part) => Vector2.Lerp(from, to, part) + aside * MathF.Sin(part * MathF.PI);
        foreach (var _ in Finger.Along([.. Enumerable.Range(0, 21).Select(i => At(i / 20f))], seconds)) game.Frames();
    }

    public void Dispose() => game.Dispose();
}
