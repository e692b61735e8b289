namespace Game.Match.Ball;

/// <summary>How the view accompanies a kick, and a shot at goal above all.</summary>
public sealed partial class ZVCamera
{
    /// <summary>Shots from beyond this line and within this width are close ones.</summary>
    const float CloseZ = 30, CloseX = 15;
    const float DoneAt = 0.98f;
    /// <summary>Real seconds for which the view only follows the ball.</summary>
    const float ApproachDelay = 0.66f;
    /// <summary>How long the way to the goal takes, as a factor on the ball's own time.</summary>
    const float ApproachLength = 1.1f, CloseLength = 1.2f;
    const float ApproachBlend = 0.8f, PlainShotZoom = 0.9f, SettleZoomRate = 2, CloseLensRate = 2, KeepBallRate = 15;

    /// <summary>How far the pivot is from a camera that does not run after the ball, in usual distances.</summary>
    const float LeftBehindFrom = 1.3f, LeftFarBehind = 2;

    /// <summary>How the view draws near to the goal. Times are shares of the way's time, but for the settling in real seconds.</summary>
    sealed record Approach(float LookTime, float MoveTime, float LookFrom, float LookTo, float Rate, Vector3 Freedom, float SettleSeconds);

    static readonly Approach fineApproach = new(1, 1, 0, 0.825f, Rate: 2, new(0.25f, 0.6f, 0.7f), SettleSeconds: 1);
    static readonly Approach plainApproach = new(1 / 6f, 1 / 3f, 0.33f, 0.8f, Rate: 4, new(0.25f, 0.6f, 0), SettleSeconds: 0.33f);
    static readonly string[] shotRoutines = [nameof(slomo), nameof(CloseShootRoutine), nameof(SpecialShootRoutine), nameof(StopOverTime)];

    /// <summary>Where the place at the goal lies for ordinary shots, before and after the view has settled.</summary>
    static readonly Vector3 m_goalCameraInitPos = new(0, 2.25f, 34), m_goalCameraEndPos = new(0, 2.25f, 31);

    bool m_IsCloseShoot;
    /// <summary>From the pivot to where the camera looks for the ball's sake.</summary>
    Vector3 aside;

    /// <summary>The field of view at which a shot ends.</summary>
    public float ShotFov { get; set; } = 80;
    /// <summary>How much of the ball's way to the side the view of a close shot goes along.</summary>
    public float CloseShotShift { get; set; }
    /// <summary>Close shots get their slow motion too.</summary>
    public bool SlowsCloseShots { get; set; }
    /// <summary>The view turns so far that a shot keeps this share of the picture from its edges. 0 lets the ball leave.</summary>
    public float BallMargin { get; set; }

    /// <summary>The ball, its height left out, is near the attacked goal.</summary>
    static bool IsCloseShoot() => BallController.Instance.CurrentBallPosition() is { Z: > CloseZ, X: > -CloseX and < CloseX };

    /// <summary>What still moves the view for the last shot must not get in the way of what comes next.</summary>
    void StopShotRoutines()
    {
        foreach (var name in shotRoutines) StopRoutines(name);
    }

    public void FollowBallMode(bool shoot, bool specialShoot, bool badShoot)
    {
        TargetPos_BlendFactor = 0;
        CurrentMode = CameraMode.FOLLOW_BALL;
        AllowYawInput = AllowZoomInput = false;
        RecoverDefaultZoom = true;
        Debugger.Log(LogTag, $"FollowBallMode, shoot? {shoot},  specialShoot? {specialShoot}");
        if (!m_applyingActionPoint) StopAnimRoutines();
        CameraTarget.Target = BallController.Instance.Ball.Object;
        m_IsCloseShoot = false;
        m_zoomMultiplier = 1;
        aside = Vector3.Zero;
        if (shoot) FollowShot(specialShoot);
        else FollowPass(badShoot);
        SnapToTargetYawFactor = 0;
    }

    void FollowShot(bool isFine)
    {
        RecoverDefaultZoom = false;
        CameraPos_BlendFactor = 0;
        CurrentMode = CameraMode.GOAL;
        Camera_MoveMask = new(0.5f, 0.5f, 0.9f);
        Target_MoveMask = new(0.5f, 0.6f, 0.7f);
        LeanTowards(GoalTargetRef);
        FarGoalCameraRef.Position = m_goalCameraInitPos;
        m_IsCloseShoot = IsCloseShoot();
        if (m_IsCloseShoot)
        {
            Camera_MoveMask = new(0.25f, 0.5f, 0.75f);
            Target_MoveMask = new(0.5f, 0.5f, 0.25f);
            CameraTarget.TargetB!.Add(GoalTargetRef);
            Run(CloseShootRoutine());
        }
        else Run(SpecialShootRoutine(isFine));
        if (!m_IsCloseShoot || SlowsCloseShots) Run(slomo());
    }

    /// <summary>A ball that leaves the pitch, or that nobody can get, is not run after.</summary>
    void FollowPass(bool isBad)
    {
        Camera_MoveMask = Target_MoveMask = Vector3.One;
        var end = BallController.Instance.PathEndPoint with { Y = 0 };
        if (!isBad && AIManager.Instance.IsPointInsideField(end)) return;
        if (AIManager.Instance.ChasingAttacker.OrNone() is null or { ImpossibleControl: true }) Camera_MoveMask = Vector3.Zero;
        if (isBad) Camera_MoveMask = new(0.01f, 0, 0.025f);
    }

    IEnumerator<Wait> slomo()
    {
        yield return Wait.GameSeconds(BallController.Instance.PathDuration / 2);
        BallController.Instance.OnPathHalf(replay: false);
    }

    /// <summary>Goes by the ball's way, not by the clock: in slow motion the view would arrive long before the ball.</summary>
    IEnumerator<Wait> CloseShootRoutine()
    {
        yield return Wait.NextFrame;
        var ball = BallController.Instance;
        UseCurves = false;
        for (var part = 0f; part < DoneAt;)
        {
            part = Math.Min(ball.ElapsedTimeFromStart / (ball.PathDuration * CloseLength), 1);
            TargetPos_BlendFactor = CameraPos_BlendFactor = KMath.EasingInOut_Sin(part);
            CurrentFov = Mix(CurrentFov, Math.Min(CurrentFov, ShotFov), Clock.RealFrame * CloseLensRate);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>First behind the ball, then towards the goal, where the view settles. A fine shot gets more time.</summary>
    IEnumerator<Wait> SpecialShootRoutine(bool specialShoot)
    {
        yield return Wait.RealSeconds(ApproachDelay);
        var approach = specialShoot ? fineApproach : plainApproach;
        if (!specialShoot)
        {
            Target_MoveMask /= 2;
            Camera_MoveMask /= 2;
        }
        SnapToTargetYawFactor = 1;
        CameraPos_BlendFactor = 0;
        UseCurves = false;
        var seconds = BallController.Instance.PathDuration * ApproachLength;
        for (var start = Clock.Real; Clock.Real - start < seconds * approach.MoveTime * DoneAt;)
        {
            DrawNear(approach, (Clock.Real - start) / seconds);
            yield return Wait.NextFrame;
        }
        SnapToTargetYawFactor = 0;
        for (var start = Clock.Real; Clock.Real - start < approach.SettleSeconds * DoneAt;)
        {
            Settle((Clock.Real - start) / approach.SettleSeconds);
            yield return Wait.NextFrame;
        }
    }

    void DrawNear(Approach approach, float part)
    {
        var looked = KMath.EasingInOut_Sin(Math.Min(part / approach.LookTime, 1));
        TargetPos_BlendFactor = Mix(approach.LookFrom, approach.LookTo, looked);
        CameraPos_BlendFactor = ApproachBlend * KMath.EasingInOut_Sin(part / approach.MoveTime);
        var share = Clock.RealFrame * approach.Rate;
        CurrentFov = Mix(CurrentFov, ShotFov, share);
        if (approach == plainApproach) CurrentZoom = Mix(CurrentZoom, PlainShotZoom, share);
        Target_MoveMask = Mix(Target_MoveMask, approach.Freedom, share / 2);
    }

    void Settle(float part)
    {
        Target_MoveMask = Mix(Target_MoveMask, Vector3.Zero, KMath.EasingOut_Sin(part));
        CurrentZoom = Mix(CurrentZoom, 1, Clock.RealFrame * SettleZoomRate);
        FarGoalCameraRef.Position = Mix(m_goalCameraInitPos, m_goalCameraEndPos, KMath.EasingInOut_Sin(part));
    }

    /// <summary>Looks at the pivot, and for a shot just so far beside it that the ball stays well in the picture.
    /// Once the ball has touched something, the view lets it go.</summary>
    void LookAtTarget()
    {
        var pivot = CameraTarget.Object.Position;
        // The pivot floats above the bar: seen from near the goal or from far behind, half of the picture would be stand.
        if (CurrentMode == CameraMode.GOAL) pivot.Y = Mix(pivot.Y, GoalTargetRef.Position.Y, TargetPos_BlendFactor);
        else if (CurrentMode is CameraMode.FOLLOW_BALL or CameraMode.FOLLOW_CHARACTER)
            pivot.Y *= 1 - KMath.RemapClamped((pivot - Object.Position).Length() / CurrentDistance, LeftBehindFrom, LeftFarBehind, 0, 1);
        var ball = BallController.Instance.Ball;
        if (CurrentMode != CameraMode.GOAL || BallMargin == 0) aside = Vector3.Zero;
        else if (ball.MovementMode == BallMovementMode.Path)
        {
            // The ball moves after the camera in a step: what counts is where it is drawn to.
            var needed = Lens.KeepInView(Camera, pivot, ball.Target.Position, BallMargin) - pivot;
            aside = Mix(aside, needed, updateFreq * KeepBallRate);
        }
        Object.LookAt(pivot + aside);
    }

    /// <summary>The view and what it follows come to rest.</summary>
    public void StopSmoothly(float time, float delay) => Run(StopOverTime(time));

    IEnumerator<Wait> StopOverTime(float time)
    {
        var cameraFreedom = Camera_MoveMask;
        var targetFreedom = Target_MoveMask;
        foreach (var share in Ease(time))
        {
            Camera_MoveMask = Mix(cameraFreedom, Vector3.Zero, share);
            Target_MoveMask = Mix(targetFreedom, Vector3.Zero, share);
            yield return Wait.NextFrame;
        }
    }
}
