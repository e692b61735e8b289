namespace Game.Match.Ball;

/// <summary>The one owner of the ball's rules in a play: it prepares shots, turns swipes into flights and reports how they end.</summary>
public sealed partial class BallController : Component, ISingle
{
    public Signal<SwipeMode> OnBallLaunchedCallback = new();

    public BallTarget BallTarget { get; set; } = null!;
    public BallSim Ball { get; set; } = null!;
    public SceneObject? BallAnimatorObject { get; set; }
    public BallSwipe BallSwipe { get; set; } = null!;
    public BallCurves BallCurves { get; set; } = null!;
    public ShootZone ShootZone { get; set; } = null!;
    /// <summary>A ball to look at, for training drills.</summary>
    public Template? FakeBall { get; set; }

    /// <summary>Its height is where the ball's middle rests.</summary>
    public Vector3 BallPositionOffset { get; set; } = new(0, 0.125f, 0);
    public SwipeMode SwipeMode { get; set; }
    public float ShootDistance { get; set; }
    /// <summary>Where the shot goes whatever the swipe says.</summary>
    public Vector3? ForceSwipeTarget { get; set; }
    public Vector3 PathEndPoint { get; set; }
    public Vector3 PathStartPoint { get; set; }
    public Vector3 PathTargetPoint { get; set; }
    /// <summary>Where the ball should come to rest.</summary>
    public Vector3 FinalBallPosition { get; set; }
    /// <summary>Factor on the time of a flight: a good shooter has a small one.</summary>
    public float SkillPower_SpeedScalar { get; set; } = 1;
    public float SkillTechnique_EffectScalar { get; set; } = 1;
    public SwipeMode? SwipeModeOverride { get; set; }
    public bool BallOutsideField { get; set; }
    public bool BallCatchedByDefender { get; set; }
    public bool BallStoleByDefender { get; set; }
    public Vector3? LastCollisionPosition { get; set; }
    public Vector3 BallSavedPosition { get; set; }
    public Quaternion BallControllerSavedRotation { get; set; } = Quaternion.Identity;
    public bool SaveTouchSwipeParams { get; set; }
    public TouchSwipeParams SavedTouchSwipeParams { get; set; }
    public bool WasLastSwipeCancelled { get; set; }

    public bool AllowShoot { get; set; } = true;
    public bool AllowPass { get; set; } = true;
    public float MaxLowPassDistance { get; set; } = 20;
    public float MaxLowShootDistance { get; set; } = 20;
    public float MinShootZoneDistance { get; set; }
    public float MaxShootZoneDistance { get; set; }
    public float ShootZoneAngle { get; set; }
    public float BallMovementLerp { get; set; } = 1;
    public int PlayerSequenceInteractions { get; set; }

    public bool IsInInitPosition => false;
    public bool IsLowShoot => false;
    public float PathLength => 0;
    public bool IsDone => false;
    public float PathDuration => 1;
    public float TimeToPathEnd => 0;
    public float ElapsedTimeFromStart => 0;
    public float BallVelocity => 0;
    public float BallVelocityPostPathEnd => 0;
    public Agent? ShootingAgent { get; private set; }
    public GoalShootType GoalShoot { get; private set; }

    public void Reset() { }
    public void ResetBallAnimator() { }
    public void OnSequenceLoaded() { }
    public void SetBall(SceneObject t) { }
    public void setBall() { }
    public void InitBallLaunch(Agent? agent, Quaternion? rotation = null, bool development = false) { }
    public void ConfigureShootZone(bool fromRewind) { }
    public void InitAnimationMode(Agent? ballOwner, bool disableCollider, float movementLerp) { }
    public void InitAnimationMode(SceneObject target, bool disableCollider, float movementLerp, Agent? ballOwner) { }
    public void InitGoalKeeperAnimationMode(SceneObject target) { }
    public void StopAnimationMode() { }
    public void SetBallPosition(Vector3 pos, float movementLerp) { }
    public void DontSendEvents() { }
    public void EnableSendEvents() { }
    public void EnableSwipeFinish() { }
    public void DisableSwipeFinish() { }
    public void SetWoodworkFlag() { }
    public void ResetWoodworkFlag() { }
    public void OnSaveBallState() { }
    public void OnRestoreBallState() { }
    public void EnableDebug(bool enabled) { }
    public Vector3 CurrentBallPosition() => Vector3.Zero;
    public Vector3 CurrentBallPositionXZ() => CurrentBallPosition() with { Y = 0 };
}
