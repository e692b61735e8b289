namespace Game.Match.Flow;

/// <summary>How the save is shown: the camera's way behind the goal, and the pace of time.</summary>
public sealed partial class MinigameGoalkeeper
{
    /// <summary>Game time, in which the shooter waits and runs up.</summary>
    public const float CAMERA_TRANSITION_TIME = 2.75f;
    /// <summary>Metres in the picture: from edge to edge around the shooter at first, from side to side at the goal in the end.</summary>
    const float ShooterSpan = 8, GoalSpan = 8.9f;
    /// <summary>Metres. The shooter stands below the banner.</summary>
    const float LookHeight = 1.5f;
    /// <summary>Degrees. A wide window shows more beside the goal instead of less above it.</summary>
    const float NarrowestGoalFov = 30;
    /// <summary>As a share of the picture's height. Above the goal there is room for the shooter.</summary>
    const float GoalBelowMiddle = 0.19f, BoardAboveMiddle = 0.36f;
    /// <summary>Metres above the shooter's feet that must be seen.</summary>
    const float RisingBall = 2.5f;

    /// <summary>The first stage of the slow motion is the same for all shots.</summary>
    const float FirstPace = 0.5f;
    /// <summary>The second stage comes sooner and is slower for a near shot than for a far one. Metres, real seconds, time scale.</summary>
    const float NearShot = 10, FarShot = 50, NearWait = 0.1f, FarWait = 0.6f, NearPace = 0.075f, FarPace = 0.3f;
    /// <summary>Real seconds.</summary>
    const float FirstEaseSeconds = 0.5f, SecondEaseSeconds = 0.2f, SlowestSeconds = 0.5f, RecoverySeconds = 0.5f;
    /// <summary>Real seconds. The play ends soon after a save, and this camera with it.</summary>
    const float FadeSeconds = 0.3f, FadeDelay = 0.3f;
    /// <summary>The lesson stops time when this share of the goalkeeper's time to react has passed.</summary>
    const float ShareBeforeLesson = 0.5f;

    /// <summary>How far the camera has come, 0 to 1.</summary>
    float cameraShare;

    public Camera MinigameCamera { get; set; } = null!;
    public SceneObject CameraStart { get; set; } = null!;
    public SceneObject CameraEnd { get; set; } = null!;

    Vector3 ShooterPlace => config.MinigameActionPoint.Object.Position;

    IEnumerator<Wait> MoveCamera()
    {
        ZVCamera.Instance.TurnOff();
        MinigameCamera.IsEnabled = true;
        ClearView(true);
        CameraStart.LookAt(ShooterPlace + Vector3.UnitY * LookHeight);
        for (var start = Clock.Game; cameraShare < 1;)
        {
            yield return Wait.NextFrame;
            cameraShare = Math.Min((Clock.Game - start) / CAMERA_TRANSITION_TIME, 1);
        }
    }

    /// <summary>The camera looks through the net, and over boards that would fill the lower edge of a tall window.</summary>
    static void ClearView(bool isClear)
    {
        MatchGamePlay_LS.Instance.Find<GoalNet>("Goal/Net").IsFaint = isClear;
        Scenes.Root.FindOrNone("/MatchArt_Root/Stadium/Boards/BehindGoal")?.Active = !isClear;
    }

    /// <summary>The lens opens from the shooter to the whole goal. Its end fits the window's shape, also when that changes.</summary>
    protected override void LateFrame()
    {
        var toGoal = AIManager.Instance.GoalCenterReference.Position + Vector3.UnitY - CameraEnd.Position;
        var onShooter = Lens.FovToShow(ShooterSpan, Vector3.Distance(CameraStart.Position, ShooterPlace));
        var onGoal = Math.Max(Lens.FovToShow(GoalSpan / MinigameCamera.Aspect, toGoal.Length()), NarrowestGoalFov);
        onGoal = Math.Max(onGoal, FovWithShooter(toGoal));
        CameraEnd.Rotation = Turn.Towards(toGoal) * Turn.Degrees(-GoalBelowMiddle * onGoal, 0, 0);

        var view = MinigameCamera.Object;
        view.Position = Vector3.Lerp(CameraStart.Position, CameraEnd.Position, cameraShare);
        view.Rotation = Quaternion.Slerp(CameraStart.Rotation, CameraEnd.Rotation, cameraShare);
        MinigameCamera.FieldOfView = float.Lerp(onShooter, onGoal, KMath.EasingInOut_Sin(cameraShare));
    }

    /// <summary>In a wide window a far shooter and his rising ball would be hidden by the score.</summary>
    float FovWithShooter(Vector3 toGoal)
    {
        var toBall = ShooterPlace + Vector3.UnitY * RisingBall - CameraEnd.Position;
        return (Pitch(toBall) - Pitch(toGoal)) / (GoalBelowMiddle + BoardAboveMiddle);

        static float Pitch(Vector3 way) => float.RadiansToDegrees(MathF.Asin(way.Unit().Y));
    }

    IEnumerator<Wait> SlowDown()
    {
        var time = TimeScaleHelper.Instance;
        var distance = MathF.Abs(config.MinigameAgent.Object.Position.Z - m_goalkeeper.Object.Position.Z);
        time.Slomo(FirstPace, FirstEaseSeconds);
        yield return Wait.RealSeconds(KMath.Remap(distance, NearShot, FarShot, NearWait, FarWait));
        time.Slomo(KMath.Remap(distance, NearShot, FarShot, NearPace, FarPace), SecondEaseSeconds);
        yield return Wait.RealSeconds(SlowestSeconds);
        time.Slomo(1, RecoverySeconds);
    }

    IEnumerator<Wait> StartMinigameTutorial()
    {
        yield return Wait.GameSeconds(ShareBeforeLesson * m_goalkeeper.CalcularTiempoParada(config.ShotTarget));
        // Time must not stop before the whole goal is in the picture.
        while (cameraShare < 1) yield return Wait.NextFrame;
        Trail.IsEnabled = true;
        SCEvents.Notify(SCEventTypes.GoalkeeperMinigameTutorialStart);
        TimeScaleHelper.Instance.StopTimeInstantly();
    }

    static void FadeAfterSave() => ZVCamera.Instance.FadeOut(FadeSeconds, FadeDelay);
}
