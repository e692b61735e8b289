namespace Game.Match.Ball;

/// <summary>A place to try the shot by itself: one footballer, a ball and a goalkeeper, again and again from another place. For the authors' eyes and for tests.</summary>
public sealed class ShotTrial : Component
{
    const float StepsBehindBall = 0.35f, SecondsAfterEnd = 1.6f;

    /// <summary>From the front, the side, the edge of the box, close by, and far out.</summary>
    public static IReadOnlyList<Vector3> Places { get; } = [new(0.5f, 0, 25), new(-11.5f, 0, 32), new(3, 0, 31.5f), new(-2, 0, 37.5f), new(4.5f, 0, 22)];

    Routine? next;

    public Agent Shooter { get; set; } = null!;
    public ActionPoint Point { get; set; } = null!;
    /// <summary>The place of this try. The next one is from the next place.</summary>
    public int Place { get; set; }
    public SCSequenceDifficulty Difficulty { get; set; } = SCSequenceDifficulty.NORMAL;
    public bool IsWaitingForSwipe { get; private set; }

    protected override void Started()
    {
        SCEvents.Subscribe(SCEventTypes.BallGoal, Next);
        SCEvents.Subscribe(SCEventTypes.BallOut, Next);
        SCEvents.Subscribe(SCEventTypes.GoalkeeperCatch, Next);
        var play = SequenceMNG.Instance;
        play.UseGoalKeeper = true;
        VuruduCore.UseTimeStop = true;
        var keeper = AIManager.Instance.EnemyGoalkeeper!;
        keeper.Init();
        keeper.EnableGoalkeeper();
        Run(Prepare());
    }

    /// <summary>Breaks off whatever goes on and starts a new try.</summary>
    public void Begin(int place, SCSequenceDifficulty difficulty)
    {
        StopRoutines();
        (Place, Difficulty) = (place, difficulty);
        Run(Prepare());
    }

    protected override void Destroyed()
    {
        SCEvents.Unsubscribe(SCEventTypes.BallGoal, Next);
        SCEvents.Unsubscribe(SCEventTypes.BallOut, Next);
        SCEvents.Unsubscribe(SCEventTypes.GoalkeeperCatch, Next);
    }

    void Next()
    {
        if (next is not { IsRunning: true }) next = Run(GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        yield return Wait.RealSeconds(SecondsAfterEnd);
        Place++;
        Run(Prepare());
    }

    /// <summary>Puts everybody in place, and stops time at the moment of the kick.</summary>
    IEnumerator<Wait> Prepare()
    {
        IsWaitingForSwipe = false;
        SequenceMNG.Instance.SequenceDifficultyMode = Difficulty;
        TimeScaleHelper.Instance.EnableTimeInstantly();
        SequenceMNG.Instance.FailInProgress = false;
        AIManager.Instance.EnemyGoalkeeper!.ResetStatus();
        var ball = BallController.Instance;
        ball.OnSequenceLoaded();
        Vector3 at = Places[Place % Places.Count], goal = AIManager.Instance.GoalCenterReference.Position;
        Shooter.Object.Position = at - Vector3.Normalize(goal - at) * StepsBehindBall;
        Shooter.Object.LookAt(goal);
        ball.Object.Position = ball.Ball.Object.Position = at + ball.BallPositionOffset;
        Point.Object.Position = at;
        (Point.AllowPass, Point.ApplyMaxLowShootDistance, Point.MaxLowShootDistance) = (false, true, Vector3.Distance(at, goal) + 2);
        Point.PlayerLookAt.Position = Point.CameraLookAt.Position = goal;
        Shooter.CurrentActionPoint = Shooter.LastExecutedActionPoint = Point;
        Point.ApplyConfig();

        var camera = ZVCamera.Instance;
        camera.InitSetup(Shooter.Object, null, true);
        camera.ConfigureActionPoint(Point, Shooter, at, 0.3f, false, true, true);
        camera.SetYaw(ZVCamera.CalculateYawTo(at, goal));
        yield return Wait.GameSeconds(0.5f);
        TimeScaleHelper.Instance.TimeOff();
        ball.InitBallLaunch(Shooter, Turn.Towards(goal - at));
        IsWaitingForSwipe = true;
    }
}
