using Engine.Testing;

namespace Game.Testing;

/// <summary>One play after the other without a window, with a finger that aims at places on the pitch.</summary>
public sealed class PlayTry : IDisposable
{
    static readonly string[] names = ["Aldana", "Brandt", "Costa", "Dunne", "Ekdal", "Faure", "Galli", "Horvat", "Iwata", "Jansen"];
    static readonly int[] numbers = [.. Enumerable.Range(2, names.Length)];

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

    /// <summary>A play as a match asks for it, without the long celebration.</summary>
    public static SCSequenceConfig Request(
        string description,
        SCTypes.SequenceType kind = SCTypes.SequenceType.Attack,
        SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL) => TryoutTeams.Dress(new()
    {
        sequenceType = kind == SCTypes.SequenceType.GoalkeeperMinigame ? SCSequenceType.GoalkeeperSequence : SCSequenceType.PlayerGamePlay,
        sequenceJson = description,
        playSequenceType = kind,
        DifficultyMode = difficulty,
        PlayerTeamPower = 45,
        EnemyTeamPower = 45,
        PlayerSkills = new(0.5f, 0.5f, 0.5f, 0.5f, 0.5f),
        useTimeStop = true,
        drawShootZone = true,
        ReplayEnabled = true,
        maxReplayTime = 1,
        skipCelebration = true,
        skipGoalReplay = true,
        friendClothesType = SCTypes.TipoEquipacion.RayasVerticales,
        friendShirtColor1 = SKColor.Parse("#E8402F"),
        friendShirtColor2 = SKColors.White,
        friendPantsColor = SKColors.White,
        enemyClothesType = SCTypes.TipoEquipacion.LisaMangasDistintas,
        enemyShirtColor1 = SKColor.Parse("#1F4FD0"),
        enemyShirtColor2 = SKColor.Parse("#12235E"),
        enemyPantsColor = SKColor.Parse("#12235E"),
        goalKeeperColor = SKColor.Parse("#F2D230"),
        PlayerTeamNames = names,
        OpponentTeamNames = names,
        PlayerTeamNumbers = numbers,
        OpponentTeamNumbers = numbers,
    });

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
