using static Game.Match.Ball.CameraMath;

namespace Game.Match.Ball;

/// <summary>Accompanies a kicked ball. For a shot the view moves towards the goal, narrows, and turns to keep the ball in it.</summary>
public sealed class ShotView : CameraMove
{
    /// <summary>Shots from beyond this z, and within this many metres of the pitch's middle, are close ones.</summary>
    const float CloseZ = 30, CloseX = 15;
    /// <summary>The share of its time at which a move counts as done.</summary>
    const float DoneAt = 0.98f;
    /// <summary>Real seconds for which the view only follows the ball, before it moves towards the goal.</summary>
    const float ApproachDelay = 0.66f;
    /// <summary>How long the move to the goal takes, as a factor on the time of the flight.</summary>
    const float ApproachLength = 1.1f, CloseLength = 1.2f;
    const float ApproachBlend = 0.8f, PlainShotZoom = 0.9f;
    /// <summary>Shares of the way that are made in a second.</summary>
    const float SettleZoomRate = 2, CloseLensRate = 2, KeepBallRate = 15;
    /// <summary>Between these multiples of its usual distance from the pivot, a camera that stays behind lowers its look.</summary>
    const float LeftBehindFrom = 1.3f, LeftFarBehind = 2;

    /// <summary>How the view draws near to the goal.</summary>
    /// <param name="LookTime">The share of the move's time in which the pivot's blend goes from LookFrom to LookTo.</param>
    /// <param name="MoveTime">The share of it in which the camera moves.</param>
    /// <param name="Rate">How fast lens and zoom follow, in shares a second.</param>
    /// <param name="Freedom">The move mask that the pivot gets meanwhile.</param>
    sealed record Approach(float LookTime, float MoveTime, float LookFrom, float LookTo, float Rate, Vector3 Freedom, float SettleSeconds);

    static readonly Approach fineApproach = new(1, 1, 0, 0.825f, Rate: 2, new(0.25f, 0.6f, 0.7f), SettleSeconds: 1);
    static readonly Approach plainApproach = new(1 / 6f, 1 / 3f, 0.33f, 0.8f, Rate: 4, new(0.25f, 0.6f, 0), SettleSeconds: 0.33f);

    /// <summary>Where <see cref="FarGoalCameraRef"/> stands before and after the view has settled.</summary>
    static readonly Vector3 m_goalCameraInitPos = new(0, 2.25f, 34), m_goalCameraEndPos = new(0, 2.25f, 31);

    bool m_IsCloseShoot;
    /// <summary>From the pivot to the point at which the camera looks to keep the ball in the picture.</summary>
    Vector3 aside;

    /// <summary>Where the camera goes for a close shot.</summary>
    public SceneObject GoalCameraRef { get; set; } = null!;
    /// <summary>Where it goes for any other shot.</summary>
    public SceneObject FarGoalCameraRef { get; set; } = null!;
    /// <summary>The field of view at which a shot ends.</summary>
    public float ShotFov { get; set; } = 80;
    /// <summary>The share of the usual move to the side that the camera makes for a close shot.</summary>
    public float CloseShotShift { get; set; }
    /// <summary>Close shots get their slow motion too.</summary>
    public bool SlowsCloseShots { get; set; }
    /// <summary>The view turns so far that a shot keeps this share of the picture from its edges. 0 lets the ball leave.</summary>
    public float BallMargin { get; set; }

    static BallController Ball => BallController.Instance;

    static bool IsCloseShoot() => Ball.CurrentBallPosition() is { Z: > CloseZ, X: > -CloseX and < CloseX };

    public void FollowShot(bool isFine)
    {
        aside = Vector3.Zero;
        m_IsCloseShoot = IsCloseShoot();
        FarGoalCameraRef.Position = m_goalCameraInitPos;
        View.CameraPos_BlendFactor = 0;
        View.Camera_MoveMask = m_IsCloseShoot ? new(0.25f, 0.5f, 0.75f) : new(0.5f, 0.5f, 0.9f);
        View.Target_MoveMask = m_IsCloseShoot ? new(0.5f, 0.5f, 0.25f) : new(0.5f, 0.6f, 0.7f);
        View.CameraTarget.LeanTowards(View.GoalTargetRef);
        Run(m_IsCloseShoot ? CloseShootRoutine() : SpecialShootRoutine(isFine));
        if (!m_IsCloseShoot || SlowsCloseShots) Run(slomo());
    }

    /// <summary>The camera does not go after a bad kick, nor after a ball that leaves the pitch with nobody able to get it.</summary>
    public void FollowPass(bool isBad)
    {
        View.Camera_MoveMask = View.Target_MoveMask = Vector3.One;
        if (isBad) View.Camera_MoveMask = new(0.01f, 0, 0.025f);
        else if (!AIManager.Instance.IsPointInsideField(Ball.PathEndPoint with { Y = 0 })
            && AIManager.Instance.ChasingAttacker.OrNone() is null or { ImpossibleControl: true }) View.Camera_MoveMask = Vector3.Zero;
    }

    /// <summary>Where the camera goes for a shot: before the goal, and sideways half way between the ball's start and its end.</summary>
    public Vector3 PlaceAtGoal()
    {
        var shift = new Vector3((Ball.PathEndPoint.X + Ball.PathStartPoint.X) / 2, 0, 0);
        return m_IsCloseShoot ? GoalCameraRef.Position + shift * CloseShotShift : FarGoalCameraRef.Position + shift;
    }

    /// <summary>
    /// What the camera looks at in this update: the pivot, and for a shot just so far beside it that the ball stays well in the
    /// picture. Once the ball has touched something, the view no longer turns after it.
    /// </summary>
    public Vector3 UpdateLookPoint()
    {
        var pivot = LoweredPivot();
        if (View.CurrentMode != CameraMode.GOAL || BallMargin == 0) aside = Vector3.Zero;
        else if (Ball.Ball.MovementMode == BallMovementMode.Path)
        {
            // The ball has not moved yet in this step, so the point to which it is drawn is used.
            var needed = Lens.KeepInView(View.Camera, pivot, Ball.Ball.Target.Position, BallMargin) - pivot;
            aside = Mix(aside, needed, View.updateFreq * KeepBallRate);
        }
        return pivot + aside;
    }

    /// <summary>The pivot floats above the bar. Looking at it from near the goal or from far behind would show mostly the stand.</summary>
    Vector3 LoweredPivot()
    {
        var pivot = Pivot.Position;
        if (View.CurrentMode == CameraMode.GOAL) pivot.Y = Mix(pivot.Y, View.GoalTargetRef.Position.Y, View.TargetPos_BlendFactor);
        else if (View.CurrentMode is CameraMode.FOLLOW_BALL or CameraMode.FOLLOW_CHARACTER)
        {
            var distances = (pivot - Object.Position).Length() / View.CurrentDistance;
            pivot.Y *= 1 - KMath.RemapClamped(distances, LeftBehindFrom, LeftFarBehind, 0, 1);
        }
        return pivot;
    }

    static IEnumerator<Wait> slomo()
    {
        yield return Wait.GameSeconds(Ball.PathDuration / 2);
        Ball.OnPathHalf(replay: false);
    }

    /// <summary>Keeps pace with the flight, not with real time: in slow motion the view would arrive long before the ball.</summary>
    IEnumerator<Wait> CloseShootRoutine()
    {
        yield return Wait.NextFrame;
        View.UseCurves = false;
        for (var part = 0f; part < DoneAt;)
        {
            part = Math.Min(Ball.ElapsedTimeFromStart / (Ball.PathDuration * CloseLength), 1);
            View.TargetPos_BlendFactor = View.CameraPos_BlendFactor = KMath.EasingInOut_Sin(part);
            View.CurrentFov = Mix(View.CurrentFov, Math.Min(View.CurrentFov, ShotFov), Clock.RealFrame * CloseLensRate);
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
            View.Target_MoveMask /= 2;
            View.Camera_MoveMask /= 2;
        }
        View.SnapToTargetYawFactor = 1;
        View.CameraPos_BlendFactor = 0;
        View.UseCurves = false;
        var seconds = Ball.PathDuration * ApproachLength;
        for (var start = Clock.Real; Clock.Real - start < seconds * approach.MoveTime * DoneAt;)
        {
            DrawNear(approach, (Clock.Real - start) / seconds);
            yield return Wait.NextFrame;
        }
        View.SnapToTargetYawFactor = 0;
        for (var start = Clock.Real; Clock.Real - start < approach.SettleSeconds * DoneAt;)
        {
            Settle((Clock.Real - start) / approach.SettleSeconds);
            yield return Wait.NextFrame;
        }
    }

    void DrawNear(Approach approach, float part)
    {
        var looked = KMath.EasingInOut_Sin(Math.Min(part / approach.LookTime, 1));
        View.TargetPos_BlendFactor = Mix(approach.LookFrom, approach.LookTo, looked);
        View.CameraPos_BlendFactor = ApproachBlend * KMath.EasingInOut_Sin(part / approach.MoveTime);
        var share = Clock.RealFrame * approach.Rate;
        View.CurrentFov = Mix(View.CurrentFov, ShotFov, share);
        if (approach == plainApproach) View.CurrentZoom = Mix(View.CurrentZoom, PlainShotZoom, share);
        View.Target_MoveMask = Mix(View.Target_MoveMask, approach.Freedom, share / 2);
    }

    void Settle(float part)
    {
        View.Target_MoveMask = Mix(View.Target_MoveMask, Vector3.Zero, KMath.EasingOut_Sin(part));
        View.CurrentZoom = Mix(View.CurrentZoom, 1, Clock.RealFrame * SettleZoomRate);
        FarGoalCameraRef.Position = Mix(m_goalCameraInitPos, m_goalCameraEndPos, KMath.EasingInOut_Sin(part));
    }

    /// <summary>Camera and pivot come to rest in some real seconds.</summary>
    public void StopSmoothly(float time) => Run(StopOverTime(time));

    /// <summary>The wall has stopped the ball. The view stays where it is and looks at the goal, not at a ball that rolls away.</summary>
    public void GiveUp()
    {
        StopRoutines();
        View.Camera_MoveMask = Vector3.Zero;
        if (View.CurrentMode == CameraMode.GOAL) View.TargetPos_BlendFactor = 1;
        else View.Target_MoveMask = Vector3.Zero;
    }

    IEnumerator<Wait> StopOverTime(float time)
    {
        var cameraFreedom = View.Camera_MoveMask;
        var targetFreedom = View.Target_MoveMask;
        foreach (var share in Ease(time))
        {
            View.Camera_MoveMask = Mix(cameraFreedom, Vector3.Zero, share);
            View.Target_MoveMask = Mix(targetFreedom, Vector3.Zero, share);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The slow motion of the flight's second half does not come any more.</summary>
    public void CancelSlowMotion() => StopRoutines(nameof(slomo));
}
