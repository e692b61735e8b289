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
        game.Load("PlayServices");
        // No account service answers here, and a play must not be covered by the popup that says so.
        PlayfabManager.Instance.Object.DestroyNow();
        // A lesson would hold its play until somebody taps.
        Settings.Set(TutorialManager.PPREF_FIGHTMINIGAME_TUTORIAL, 1);
        MinigameGoalkeeper.SetGoalkeeperMinigameCompleted();
        SCEvents.Subscribe(SCEventTypes.BallReadyToLaunch, () => IsWaitingForSwipe = !SequenceMNG.Instance.Autoplay);
        SCEvents.Subscribe(SCEventTypes.BallLaunched, () => IsWaitingForSwipe = false);
    }

    /// <summary>Time stands still, and the user has the ball.</summary>
    public bool IsWaitingForSwipe { get; private set; }
    public bool IsOver { get; private set; }
    public SCSequenceResult Result { get; private set; }
    public TestGame Game => game;

    public void Launch(SCSequenceConfig config)
    {
        IsOver = IsWaitingForSwipe = false;
        Result = default;
        VuruduCore.LaunchSequence(config, OnOver);
    }

    void OnOver(SCSequenceResult result)
    {
        IsOver = true;
        Result = result;
    }

    /// <summary>From now on nobody needs to swipe.</summary>
    public AutoPlayer AddAutoPlayer() => Scenes.Active.Add(new SceneObject(nameof(AutoPlayer))).Add<AutoPlayer>();

    /// <summary>Runs frames until time stops for a swipe or the play is over.</summary>
    public void Continue(float atMostSeconds = 60) => game.Until(() => IsWaitingForSwipe || IsOver, atMostSeconds);

    /// <summary>
    /// Draws from the ball to a point of the world. A bulge is the share of the way by which the finger strays to the right.
    /// </summary>
    public void Swipe(Vector3 target, float bulge = 0, float seconds = 0.25f)
    {
        foreach (var _ in Finger.Along(AutoPlayer.WayTo(target, bulge), seconds)) game.Frames();
    }

    public void Dispose() => game.Dispose();
}
