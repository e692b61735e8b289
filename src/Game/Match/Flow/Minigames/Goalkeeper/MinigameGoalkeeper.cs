namespace Game.Match.Flow;

/// <summary>
/// For one set piece the player is the goalkeeper: time slows as the ball comes, and he dives to where the swipe ends.
/// Until the first save, time stops and waits for a good swipe.
/// </summary>
public sealed partial class MinigameGoalkeeper : Component, ISingle
{
    /// <summary>Metres between the ball and a swipe's end that still save.</summary>
    public const float SWIPE_SUCCESS_RANGE = 1;
    public const string PPREF_GOALKEEPER_MINIGAME_TUTORIAL = "GOALKEEPER_MINIGAME_TUTORIAL";
    const float RayLength = 100;
    /// <summary>Metres behind his hands at which the collider waits for a ball that slips through them.</summary>
    const float BehindHands = 0.15f;

    /// <summary>A ball that he holds near the line must not count as in.</summary>
    static readonly Vector3 shallowGoal = new(1, 1, 0.75f);

    readonly Subscriptions subscriptions = new();
    GoalkeeperMinigameConfig config = null!;
    PorteroIA m_goalkeeper = null!;
    bool m_tutorialMode, m_swipeDone, isBallOnItsWay;

    public SwipeTrail Trail { get; set; } = null!;
    /// <summary>Makes sure of a save that was swiped well and in time.</summary>
    public Collider Collider { get; set; } = null!;

    /// <summary>The ball flies, and he has not chosen his side yet.</summary>
    public bool IsAwaitingSwipe => isBallOnItsWay && Trail.IsEnabled && BallController.Instance.Ball.MovementMode == BallMovementMode.Path;

    public static bool IsFirstTimeGoalkeeperMinigame() => Settings.Get(PPREF_GOALKEEPER_MINIGAME_TUTORIAL, 0) == 0;
    public static void SetGoalkeeperMinigameCompleted() => Settings.Set(PPREF_GOALKEEPER_MINIGAME_TUTORIAL, 1);

    public void Init(Agent agent, ActionPoint actionPoint)
    {
        agent.IsInMinigameMode = true;
        m_goalkeeper = SequenceMNG.Goalkeeper;
        m_goalkeeper.ConfigureHandsColliders(false);
        m_tutorialMode = IsFirstTimeGoalkeeperMinigame();
        Collider.IsEnabled = Trail.IsEnabled = false;
        MinigameConfig.SetGoalkeeperMinigameConfig(actionPoint, agent, m_goalkeeper, MinigameCamera, m_tutorialMode);
        config = MinigameConfig.GetGoalkeeperMinigameConfig()!;
        Trail.OnSwipeFinished += OnSwipeFinished;
        subscriptions.Add(SCEventTypes.BallLaunched, BallLaunched);
        subscriptions.Add(SCEventTypes.GoalkeeperCatch, FadeAfterSave);
        subscriptions.Add(SCEventTypes.BallOut, FadeAfterSave);
        subscriptions.Add(SCEventTypes.SequenceEnd, OnSequenceEnd);
        Run(Begin());
    }

    protected override void Destroyed() => subscriptions.Clear();

    IEnumerator<Wait> Begin()
    {
        SCEvents.Notify(SCEventTypes.MinigamePreStart);
        yield return Run(MoveCamera());
        // The lesson takes no swipe before it has said what to do.
        if (!m_tutorialMode) Trail.IsEnabled = true;
        MatchGamePlay_LS.Instance.GoalTrigger?.Scale = shallowGoal;
    }

    /// <summary>Only the shot counts, not a clearance after it.</summary>
    void BallLaunched()
    {
        if (isBallOnItsWay) return;
        isBallOnItsWay = true;
        if (!m_tutorialMode && !m_swipeDone) SCEvents.Notify(SCEventTypes.GoalkeeperMinigameStart);
        Run(m_tutorialMode ? StartMinigameTutorial() : SlowDown());
    }

    void OnSwipeFinished()
    {
        if (!m_tutorialMode) TimeScaleHelper.Instance.Slomo(1, RecoverySeconds);
        SCEvents.Notify(SCEventTypes.GoalkeeperMinigameTouchFinished);
        var eye = MinigameCamera.Object.Position;
        if (PhysicsWorld.Cast(eye, Trail.LastPoint - eye, RayLength, TAGS.LAYER_GOALKEEPER_MINIGAME) is not { } hit) return;
        m_swipeDone = true;
        var isGood = CheckSwipe(hit.Point, config.ShotTarget);
        if (!m_tutorialMode) SCEvents.Notify(SCEventTypes.GoalkeeperMinigameCompleted);
        else if (isGood) PassTutorial();
        else return;
        Trail.IsEnabled = false;
        if (isGood) Save();
        else DiveTo(m_goalkeeper.PlaneCollider.ClosestPoint(hit.Point));
    }

    public bool CheckSwipe(Vector3 swipePosition, Vector3 shootPosition)
    {
        var plane = m_goalkeeper.PlaneCollider;
        var distance = Vector3.Distance(plane.ClosestPoint(swipePosition), plane.ClosestPoint(shootPosition));
        Debugger.Log(MinigameController.LogTag, $"Swipe distance {distance} (swipe success range {SWIPE_SUCCESS_RANGE})");
        return distance <= SWIPE_SUCCESS_RANGE;
    }

    void PassTutorial()
    {
        SCEvents.Notify(SCEventTypes.GoalkeeperMinigameTutorialCompleted);
        SetGoalkeeperMinigameCompleted();
        TimeScaleHelper.Instance.EnableTimeInstantly();
    }

    /// <summary>
    /// Dives to the right place. The collider makes sure of the save only if the ball is flying and there is still time, or time has
    /// waited for him.
    /// </summary>
    void Save()
    {
        var place = config.SavePoint;
        m_goalkeeper.ConfigureHandsColliders(true);
        Collider.Object.Position = place + Vector3.UnitZ * BehindHands;
        var secondsToSpare = DiveTo(place);
        Collider.IsEnabled = isBallOnItsWay && (m_tutorialMode || secondsToSpare > 0);
    }

    /// <summary>Starts the dive, and returns the seconds that he can still wait before he must leave the ground.</summary>
    float DiveTo(Vector3 place) => m_goalkeeper.CalcularParadaMinijuego(place with { Y = Math.Max(place.Y, 0) });

    void OnSequenceEnd()
    {
        if (!m_swipeDone) SCEvents.Notify(SCEventTypes.GoalkeeperMinigameCompleted);
        Object.Destroy();
        ClearView(false);
        MatchGamePlay_LS.Instance.GoalTrigger?.Scale = Vector3.One;
    }
}
