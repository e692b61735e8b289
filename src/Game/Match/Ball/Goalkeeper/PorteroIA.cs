namespace Game.Match.Ball;

/// <summary>The goalkeeper. No tree steers him: this class turns what the ball does into his animation, and that moves him.</summary>
public sealed partial class PorteroIA : Component
{
    const string LogTag = "PORTERO";
    /// <summary>Metres in front of the goal's centre at which he waits.</summary>
    const float m_restoreDistanceFromCenter = 1.25f;

    /// <summary>Where a caught ball lies, in each hand.</summary>
    public SceneObject rigPelotaLeft { get; set; } = null!;
    public SceneObject rigPelotaRight { get; set; } = null!;
    /// <summary>His hands, each with a box that stops the ball.</summary>
    public SceneObject LeftHand { get; set; } = null!;
    public SceneObject RightHand { get; set; } = null!;
    /// <summary>Places round the goal that a bad shot goes to. Their names say "Left" or "Right".</summary>
    public List<SceneObject> BadShoots { get; set; } = [];

    /// <summary>How much he misses, 0 to 1.</summary>
    public float FactorFallo { get; set; }
    public float FactorFalloDefault { get; set; }
    /// <summary>How far he goes to his place between ball and goal, 0 to 1.</summary>
    public float FactorPosicionamiento { get; set; }
    /// <summary>He has caught the ball, and whether it is a goal is not known yet.</summary>
    public bool GoalKeeperBallOwner { get; set; }
    public GoalkeeperData SavedGoalkeeperData { get; private set; }
    /// <summary>The upright plane in which he dives.</summary>
    public Collider PlaneCollider => m_planeCollider;

    Animator m_animator = null!;
    Collider m_planeCollider = null!;
    Collider[] m_colliders = [];
    SceneObject jugador = null!;
    Vector3 m_centroPorteriaRef, m_posteIzq, m_posteDer, m_restorePosition, m_configPosition;
    Quaternion m_configRotation = Quaternion.Identity;
    bool m_firstShootCompleted;
    AccionPortero m_accionPortero = AccionPortero.DISABLED;

    Vector3 placeInScene;
    Quaternion rotationInScene;

    // Parameters of his animation machine
    int directionX, directionZ, speed, distancia, altura, mirror, salidaPortero, penaltyVariation;
    int lanzarParada, cogerSalida, golEncajado, balonSuelto, penalty;

    static BallController Ball => BallController.Instance;
    static SequenceMNG Play => SequenceMNG.Instance;
    static Agent? Receiver => AIManager.Instance.TheChosenOne.OrNone();

    public AccionPortero Accion => m_accionPortero;
    Vector3 Place { get => Object.Position; set => Object.Position = value; }

    protected override void Created()
    {
        m_animator = Get<Animator>();
        m_planeCollider = Find<Collider>("PlaneCollider");
        jugador = Find("Jugador");
        ReadReferences();
        FindParameters();
        m_animator.SettingGoals += ReachForBall;
        m_animator.SettingGoals += WatchBall;
    }

    void ReadReferences()
    {
        var references = Scenes.NamedOrNone("GoalkeeperReferences") ?? throw new ContentException("there is no GoalkeeperReferences");
        m_centroPorteriaRef = references.Find("CentroPorteria").Position;
        m_posteIzq = references.Find("PosteIzq").Position;
        m_posteDer = references.Find("PosteDer").Position;
        m_restorePosition = m_centroPorteriaRef - Vector3.UnitZ * m_restoreDistanceFromCenter;
        placeInScene = Object.Position;
        rotationInScene = Object.Rotation;
    }

    void FindParameters()
    {
        var machine = m_animator.Machine;
        directionX = machine.Parameter("DirectionX");
        directionZ = machine.Parameter("DirectionZ");
        speed = machine.Parameter("Speed");
        distancia = machine.Parameter("Distancia");
        altura = machine.Parameter("Altura");
        mirror = machine.Parameter("Mirror");
        salidaPortero = machine.Parameter("SalidaPortero");
        penaltyVariation = machine.Parameter("PenaltyVariation");
        lanzarParada = machine.Parameter("LanzarParada");
        cogerSalida = machine.Parameter("CogerSalida");
        golEncajado = machine.Parameter("GolEncajado");
        balonSuelto = machine.Parameter("BalonSuelto");
        penalty = machine.Parameter("Penalty");
    }

    protected override void Started()
    {
        Ball.OnBallLaunchedCallback += CalcularInterseccionPorteria;
        ReplayMNG.Instance.OnRestoreStateAllCallback += RestoreGoalkeeperState;
        ReplayMNG.Instance.OnSaveStateAllCallback += SaveGoalkeeperState;
        m_colliders = [.. Object.All<BoxCollider>()];
    }

    /// <summary>A play that says nothing about him finds him in his goal, not where the last one left him.</summary>
    public void ForgetLastPlay()
    {
        Object.Position = placeInScene;
        Object.Rotation = rotationInScene;
        FactorFallo = FactorFalloDefault = FactorPosicionamiento = 0;
    }

    /// <summary>His place now is the one that every reset returns to.</summary>
    public void Init()
    {
        m_configPosition = Object.Position;
        m_configRotation = Object.Rotation;
        ResetStatus();
    }

    public void ResetStatus()
    {
        Object.Position = m_configPosition;
        Object.Rotation = m_configRotation;
        m_targetParada = m_targetSalida = Vector3.Zero;
        rolledBall = null;
        m_cogerPelota = m_despejarPelota = m_salidaPorteroLejana = m_targetSalidaReached = m_firstShootCompleted = false;
        // A dive of the last attempt must not come in the next one.
        StopRoutines(nameof(DiveAfter));
        CancelCalls(DisableIK);
        CancelCalls(StopPortero);
        StopRoutines(nameof(CheckResult));
        m_enableIK = isWatching = GoalKeeperBallOwner = false;
        if (Play.UseGoalKeeper || VuruduCore.IsSCEditorLauncher) m_accionPortero = AccionPortero.IDLE;
        rigPelotaLeft.Active = rigPelotaRight.Active = false;
        FactorFallo = FactorFalloDefault;
        EnableColliders();
        m_planeCollider.IsEnabled = true;
        ResetAnimation();
    }

    void ResetAnimation()
    {
        m_animator.RootMotion = true;
        m_animator.InSteps = false;
        foreach (var parameter in new[] { directionX, directionZ, speed, distancia, altura, mirror, salidaPortero })
            m_animator[parameter] = 0;
        foreach (var trigger in new[] { lanzarParada, cogerSalida, golEncajado, balonSuelto, penalty }) m_animator[trigger] = 0;
        m_animator.Play("ParadoSinBalon");
    }

    public void EnableGoalkeeper()
    {
        m_accionPortero = AccionPortero.IDLE;
        jugador.Active = true;
        EnableColliders();
    }

    public void DisableGoalkeeper()
    {
        m_accionPortero = AccionPortero.DISABLED;
        jugador.Active = false;
        DisableColliders();
    }

    public void EnableColliders() => SwitchColliders(true);
    public void DisableColliders() => SwitchColliders(false);

    void SwitchColliders(bool on)
    {
        LeftHand.Get<Collider>().IsEnabled = RightHand.Get<Collider>().IsEnabled = on;
        foreach (var collider in m_colliders) collider.IsEnabled = on;
    }

    /// <summary>One of his ways to wait for a penalty.</summary>
    public void PenaltyAnims()
    {
        m_animator[penaltyVariation] = Dice.Whole(0, 3);
        m_animator[penalty] = 1;
    }

    public void OnGoalEvent()
    {
        StopPortero();
        m_animator[golEncajado] = 1;
    }

    public void SaveGoalkeeperState() => SavedGoalkeeperData = new(Place, m_firstShootCompleted);

    public void RestoreGoalkeeperState()
    {
        ResetStatus();
        Place = SavedGoalkeeperData.Position;
        m_firstShootCompleted = SavedGoalkeeperData.FirstShootCompleted;
    }
}
