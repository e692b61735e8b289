namespace Game.Match.Ball;

/// <summary>How the view accompanies a kick, and a shot at goal above all.</summary>
public sealed partial class ZVCamera
{
    const float CloseZ = 30, CloseX = 15, DoneAt = 0.98f;
    const float ApproachDelay = 0.66f, ApproachLength = 1.1f, CloseLength = 1.2f;

    /// <summary>Where the place at the goal lies for ordinary shots, before and after the view has settled.</summary>
    static readonly Vector3 m_goalCameraInitPos = new(0, 2.25f, 34), m_goalCameraEndPos = new(0, 2.25f, 31);
    bool m_IsCloseShoot;
    Vector3 aside;
    Routine? halfPath;

    /// <summary>The field of view at which a shot ends.</summary>
    public float ShotFov { get; set; } = 80;
    /// <summary>How much of the ball's way to the side the view of a close shot goes along.</summary>
    public float CloseShotShift { get; set; }
    /// <summary>Close shots get their slow motion too.</summary>
    public bool SlowsCloseShots { get; set; }
    /// <summary>The view turns so far that a shot keeps this distance from the picture's edges, as a share of it. 0 lets the ball leave.</summary>
    public float BallMargin { get; set; }

    /// <summary>The ball, its height left out, is near the attacked goal.</summary>
    static bool IsCloseShoot() => BallController.Instance.CurrentBallPositionXZ() is var ball && ball.Z > CloseZ && MathF.Abs(ball.X) < CloseX;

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
        if (!m_IsCloseShoot || SlowsCloseShots) halfPath = Run(slomo());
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
        var duration = BallController.Instance.PathDuration * CloseLength;
        float t;
        do
        {
            t = BallController.Instance.ElapsedTimeFromStart / duration;
            TargetPos_BlendFactor = CameraPos_BlendFactor = KMath.EasingInOut_Sin(Math.Min(t, 1));
            yield return Wait.RealSeconds(updateFreq);
        } while (t < DoneAt);
    }

    /// <summary>First behind the ball, then past it to the goal, where the view settles. A fine shot gets more time.</summary>
    IEnumerator<Wait> SpecialShootRoutine(bool specialShoot)
    {
        yield return Wait.RealSeconds(ApproachDelay);
        var way = BallController.Instance.PathDuration * ApproachLength;
        var (targetTime, cameraTime, rate) = specialShoot ? (way, way, 2f) : (way / 6, way / 3, 4f);
        var (from, to) = specialShoot ? (0f, 0.825f) : (0.33f, 0.8f);
        var free = new Vector3(0.25f, 0.6f, specialShoot ? 0.7f : 0);
        if (!specialShoot) (Target_MoveMask, Camera_MoveMask) = (Target_MoveMask / 2, Camera_MoveMask / 2);
        SnapToTargetYawFactor = 1;
        CameraPos_BlendFactor = 0;
        UseCurves = false;

        for (var start = Clock.Real; (Clock.Real - start) / cameraTime < DoneAt;)
        {
            var t = (Clock.Real - start) / targetTime;
            if (t < DoneAt) TargetPos_BlendFactor = Mix(from, to, KMath.EasingInOut_Sin(t));
            CameraPos_BlendFactor = Mix(0, 0.8f, KMath.EasingInOut_Sin((Clock.Real - start) / cameraTime));
            CurrentFov = Mix(CurrentFov, ShotFov, updateFreq * rate);
            if (!specialShoot) CurrentZoom = Mix(CurrentZoom, 0.9f, updateFreq * rate);
            Target_MoveMask = Mix(Target_MoveMask, free, updateFreq * rate * 0.5f);
            yield return Wait.RealSeconds(updateFreq);
        }
        SnapToTargetYawFactor = 0;
        var settleTime = specialShoot ? 1 : 0.33f;
        for (var start = Clock.Real; (Clock.Real - start) / settleTime < DoneAt;)
        {
            var t = (Clock.Real - start) / settleTime;
            Target_MoveMask = Mix(Target_MoveMask, Vector3.Zero, KMath.EasingOut_Sin(t));
            CurrentZoom = Mix(CurrentZoom, 1, updateFreq * 2);
            FarGoalCameraRef.Position = Mix(m_goalCameraInitPos, m_goalCameraEndPos, KMath.EasingInOut_Sin(t));
            yield return Wait.RealSeconds(updateFreq);
        }
    }

    /// <summary>Looks at the pivot, and for a shot just so far beside it that the ball stays well in the picture. Once the ball has touched something, the view lets it go.</summary>
    void LookAtTarget()
    {
        var pivot = CameraTarget.Object.Position;
        var ball = BallController.Instance.Ball;
        if (CurrentMode != CameraMode.GOAL || BallMargin == 0) aside = Vector3.Zero;
        else if (ball.MovementMode == BallMovementMode.Path) aside = (ball.Object.Position - pivot) * ShareOfTurn(pivot, ball.Object.Position);
        Object.LookAt(pivot + aside);
    }

    /// <summary>The smallest part of the way from the pivot to the ball that brings the ball inside the margins.</summary>
    float ShareOfTurn(Vector3 pivot, Vector3 ball)
    {
        const int rounds = 8;
        if (IsInside(pivot, ball)) return 0;
        float low = 0, high = 1;
        for (var i = 0; i < rounds; i++)
        {
            var middle = (low + high) / 2;
            if (IsInside(Vector3.Lerp(pivot, ball, middle), ball)) high = middle;
            else low = middle;
        }
        return high;
    }

    /// <summary>Whether the ball would be inside the margins if the camera looked there.</summary>
    bool IsInside(Vector3 look, Vector3 ball)
    {
        var place = Vector3.Transform(ball - Object.Position, Quaternion.Inverse(Turn.Towards(look - Object.Position)));
        var halfHeight = place.Z * MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2));
        var most = 1 - 2 * BallMargin;
        return MathF.Abs(place.X) < most * halfHeight * Camera.Aspect && MathF.Abs(place.Y) < most * halfHeight;
    }

    /// <summary>The view and what it follows come to rest.</summary>
    public void StopSmoothly(float time, float delay) => Run(StopOverTime(time));

    IEnumerator<Wait> StopOverTime(float time)
    {
        var (camera, target, start) = (Camera_MoveMask, Target_MoveMask, Clock.Real);
        while (!IsTooSlow && Clock.Real - start < time)
        {
            var share = KMath.EasingInOut_Sin((Clock.Real - start) / time);
            (Camera_MoveMask, Target_MoveMask) = (Mix(camera, Vector3.Zero, share), Mix(target, Vector3.Zero, share));
            yield return Wait.RealSeconds(updateFreq);
        }
        if (IsTooSlow) Camera_MoveMask = Target_MoveMask = Vector3.Zero;
    }
}
