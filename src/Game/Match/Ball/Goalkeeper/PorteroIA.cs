namespace Game.Match.Ball;

/// <summary>
/// The goalkeeper. No behaviour tree steers him: <see cref="KeeperFootwork"/> and <see cref="KeeperSave"/> answer what the ball does by
/// setting his animation, and the animation moves him.
/// </summary>
public sealed partial class PorteroIA : Component
{
    internal const string LogTag = "PORTERO";

    /// <summary>Raised the moment his hands close. The play hears of the catch later, when it is sure that it is no goal.</summary>
    public static Signal Caught = new();

    readonly KeeperDifficulty difficulty = new();
    KeeperAnimation animation = null!;
    KeeperHands hands = null!;
    KeeperFootwork footwork = null!;
    KeeperSave save = null!;
    SceneObject jugador = null!;
    Collider[] m_colliders = [];
    /// <summary>Where the scene puts him.</summary>
    (Vector3 Position, Quaternion Rotation) placeInScene;
    // Where the current play does
    Vector3 m_configPosition;
    Quaternion m_configRotation = Quaternion.Identity;

    /// <summary>Where a caught ball lies, in each hand.</summary>
    public SceneObject rigPelotaLeft { get; set; } = null!;
    public SceneObject rigPelotaRight { get; set; } = null!;
    /// <summary>His hands, each with a box that stops the ball.</summary>
    public SceneObject LeftHand { get; set; } = null!;
    public SceneObject RightHand { get; set; } = null!;
    /// <summary>Places round the goal that a bad shot goes to. Their names say "Left" or "Right".</summary>
    public List<SceneObject> BadShoots { get; set; } = [];
    /// <summary>He does not dive for a shot that will miss the frame by more metres than this.</summary>
    public float ClearMiss { get; set; } = float.PositiveInfinity;
    /// <summary>The upright plane in which he dives.</summary>
    public Collider PlaneCollider { get; private set; } = null!;

    public AccionPortero Accion => footwork.m_accionPortero;
    public GoalkeeperData SavedGoalkeeperData { get; private set; }
    /// <inheritdoc cref="KeeperHands.GoalKeeperBallOwner"/>
    public bool GoalKeeperBallOwner => hands.GoalKeeperBallOwner;
    public bool IsSaveEasy => save.IsEasy;
    /// <inheritdoc cref="KeeperAnimation.IsInTheAir"/>
    public bool IsInTheAir => animation.IsInTheAir;
    /// <inheritdoc cref="KeeperDifficulty.FactorFallo"/>
    public float FactorFallo { get => difficulty.FactorFallo; set => difficulty.FactorFallo = value; }
    public float FactorFalloDefault { get => difficulty.FactorFalloDefault; set => difficulty.FactorFalloDefault = value; }
    /// <inheritdoc cref="KeeperDifficulty.FactorPosicionamiento"/>
    public float FactorPosicionamiento { get => difficulty.FactorPosicionamiento; set => difficulty.FactorPosicionamiento = value; }

    protected override void Created()
    {
        PlaneCollider = Find<Collider>("PlaneCollider");
        jugador = Find("Jugador");
        placeInScene = (Object.Position, Object.Rotation);
        var goal = KeeperGoal.FromScene(ClearMiss);
        animation = new(Get<Animator>());
        hands = new(Object, animation, LeftHand, RightHand);
        footwork = new(Object, animation, hands, goal, difficulty, onTurningBack: () => save.BreakOff());
        save = new(this, animation, hands, footwork, goal, difficulty);
        Get<Animator>().SettingGoals += SetBodyGoals;
    }

    protected override void Started()
    {
        BallController.Instance.OnBallLaunchedCallback += CalcularInterseccionPorteria;
        ReplayMNG.Instance.OnRestoreStateAllCallback += RestoreGoalkeeperState;
        ReplayMNG.Instance.OnSaveStateAllCallback += SaveGoalkeeperState;
        m_colliders = [.. Object.All<BoxCollider>()];
    }

    protected override void Step()
    {
        hands.FollowBones();
        // Tried in every step, as the ball moves: between two slow frames it could pass his hands unseen.
        if (hands.m_cogerPelota && !ReplayMNG.Instance.Playing) TryCogerPelota(animation.IsMirrored ? rigPelotaLeft : rigPelotaRight);
    }

    protected override void Beat() => footwork.Beat();

    void SetBodyGoals(BodyGoals goals)
    {
        hands.ReachFor(save.m_targetParada, goals);
        save.WatchBall(goals);
    }

    /// <summary>A play that says nothing about him finds him in his goal, not where the last one left him.</summary>
    public void ForgetLastPlay()
    {
        (Object.Position, Object.Rotation) = placeInScene;
        FactorFallo = FactorFalloDefault = FactorPosicionamiento = 0;
    }

    /// <summary>His place now is the one that every reset returns to.</summary>
    public void Init()
    {
        (m_configPosition, m_configRotation) = (Object.Position, Object.Rotation);
        ResetStatus();
    }

    public void ResetStatus()
    {
        (Object.Position, Object.Rotation) = (m_configPosition, m_configRotation);
        footwork.Reset();
        save.Reset();
        hands.Reset();
        StopRoutines();
        if (SequenceMNG.Instance.UseGoalKeeper || VuruduCore.IsSCEditorLauncher) footwork.m_accionPortero = AccionPortero.IDLE;
        rigPelotaLeft.Active = rigPelotaRight.Active = false;
        FactorFallo = FactorFalloDefault;
        EnableColliders();
        animation.Reset();
    }

    public void SaveGoalkeeperState() => SavedGoalkeeperData = new(Object.Position, footwork.m_firstShootCompleted);

    public void RestoreGoalkeeperState()
    {
        ResetStatus();
        (Object.Position, footwork.m_firstShootCompleted) = SavedGoalkeeperData;
    }

    public void EnableGoalkeeper()
    {
        footwork.m_accionPortero = AccionPortero.IDLE;
        jugador.Active = true;
        EnableColliders();
    }

    public void DisableGoalkeeper()
    {
        footwork.m_accionPortero = AccionPortero.DISABLED;
        jugador.Active = false;
        DisableColliders();
    }

    /// <summary>One who is absent has none.</summary>
    public void EnableColliders() => SwitchColliders(Accion != AccionPortero.DISABLED);
    public void DisableColliders() => SwitchColliders(false);

    void SwitchColliders(bool on)
    {
        LeftHand.Get<Collider>().IsEnabled = RightHand.Get<Collider>().IsEnabled = on;
        foreach (var collider in m_colliders) collider.IsEnabled = on;
    }

    /// <summary>Called with each kick of the user, before the kick is announced.</summary>
    public void ConfigureDifficulty(SCSequenceDifficulty sequenceDifficulty, ActionPoint? currentActionPoint,
        float enemyTeamPower, float playerShootPower, BallController.GoalShootType goalShoot)
    {
        if (sequenceDifficulty == SCSequenceDifficulty.NONE && currentActionPoint is { } point)
            sequenceDifficulty = point.AllowShoot ? point.ForceGoalkeeperDificulty : SCSequenceDifficulty.IMPOSSIBLE;
        ConfigureHandsColliders(super: sequenceDifficulty == SCSequenceDifficulty.IMPOSSIBLE);
        difficulty.Configure(sequenceDifficulty, enemyTeamPower, playerShootPower, goalShoot);
    }

    public void ConfigureHandsColliders(bool super) => hands.Resize(areLarge: super);
    public void PenaltyAnims() => animation.WaitForPenalty();
    public void RecuperarPosicion() => footwork.RecuperarPosicion();
    public void CalcularInterseccionPorteria(SwipeMode mode) => save.OnBallLaunched(mode);
    public float CalcularTiempoParada(Vector3 targetParada) => save.Aim(targetParada);

    /// <summary>The user steers this save. Returns the seconds until the dive starts.</summary>
    public float CalcularParadaMinijuego(Vector3 targetPosition) => save.CalcularParada(targetPosition, ParadaMode.MINIGAME);

    /// <summary>For an automatic shot that must go in: he dives late, and the ball goes through him.</summary>
    public void CalcularParadaErronea(Vector3 targetPosition)
    {
        DisableColliders();
        save.CalcularParada(targetPosition, ParadaMode.FORCED_FAIL);
    }

    /// <summary>Seconds from the start of a save until his hands are at a ball this far aside and this high.</summary>
    public static float CalculateParadaEventTime(float distance, float height) => SaveClips.ContactSeconds(distance, height);

    /// <summary>Takes the ball into a hand if it is free and near enough.</summary>
    public void TryCogerPelota(SceneObject rig)
    {
        if (!hands.TryCatch(rig)) return;
        footwork.m_accionPortero = AccionPortero.PARADA;
        Caught.Raise();
        Run(hands.CheckResult());
    }

    /// <summary>A dive's clip calls this at its end.</summary>
    public void OnParadaFinalizada() => footwork.GetUpAfterDive();

    public void OnGoalEvent()
    {
        footwork.StopPortero();
        animation.Concede();
    }
}
