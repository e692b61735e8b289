namespace Game.Match.Ball;

/// <summary>The goalkeeper. No behaviour tree steers him: this class turns what the ball does into his animation, and the animation moves him.</summary>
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
    public SceneObject? Chest { get; set; }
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
    Vector3 m_centroPorteriaRef, m_despejeIzqRef, m_despejeDerRef, m_posteIzq, m_posteDer, m_restorePosition, m_configPosition;
    Quaternion m_configRotation = Quaternion.Identity;
    bool m_firstShootCompleted;
    AccionPortero m_accionPortero = AccionPortero.DISABLED;

    // Parameters of his animation machine
    int directionX, directionZ, speed, distancia, altura, lanzarParada, mirror, salidaPortero, cogerSalida, golEncajado, balonSuelto, penalty, penaltyVariation;

    static BallController Ball => BallController.Instance;
    static SequenceMNG? Play => SequenceMNG.InstanceOrNone;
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
    }

    void ReadReferences()
    {
        var references = Scenes.NamedOrNone("GoalkeeperReferences") ?? throw new ContentException("there is no GoalkeeperReferences for the goalkeeper");
        m_centroPorteriaRef = references.Find("CentroPorteria").Position;
        (m_despejeIzqRef, m_despejeDerRef) = (references.Find("DespejeIzq").Position, references.Find("DespejeDer").Position);
        (m_posteIzq, m_posteDer) = (references.Find("PosteIzq").Position, references.Find("PosteDer").Position);
        m_restorePosition = m_centroPorteriaRef - Vector3.UnitZ * m_restoreDistanceFromCenter;
    }

    void FindParameters()
    {
        int Find(string name) => m_animator.Machine.Parameter(name);
        (directionX, directionZ, speed, distancia, altura) = (Find("DirectionX"), Find("DirectionZ"), Find("Speed"), Find("Distancia"), Find("Altura"));
        (lanzarParada, mirror, salidaPortero, cogerSalida, golEncajado) = (Find("LanzarParada"), Find("Mirror"), Find("SalidaPortero"), Find("CogerSalida"), Find("GolEncajado"));
        (balonSuelto, penalty, penaltyVariation) = (Find("BalonSuelto"), Find("Penalty"), Find("PenaltyVariation"));
    }

    protected override void Started()
    {
        Ball.OnBallLaunchedCallback += CalcularInterseccionPorteria;
        if (ReplayMNG.InstanceOrNone is { } replay)
        {
            replay.OnRestoreStateAllCallback += RestoreGoalkeeperState;
            replay.OnSaveStateAllCallback += SaveGoalkeeperState;
        }
        m_colliders = [.. Object.All<BoxCollider>()];
    }

    protected override void Disabled()
    {
        if (BallController.InstanceOrNone is { } ball) ball.OnBallLaunchedCallback -= CalcularInterseccionPorteria;
        if (ReplayMNG.InstanceOrNone is not { } replay) return;
        replay.OnRestoreStateAllCallback -= RestoreGoalkeeperState;
        replay.OnSaveStateAllCallback -= SaveGoalkeeperState;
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
        m_targetParada = m_targetSalida = Vector3.Zero;
        m_cogerPelota = m_despejarPelota = m_salidaPorteroLejana = m_targetSalidaReached = m_firstShootCompleted = false;
        // A dive of the last attempt must not come in the next one.
        CancelCalls(LanzarParada);
        CancelCalls(DisableIK);
        m_enableIK = false;
        if (Play is { UseGoalKeeper: true } || VuruduCore.IsSCEditorLauncher) m_accionPortero = AccionPortero.IDLE;
        rigPelotaLeft.Active = rigPelotaRight.Active = false;
        FactorFallo = FactorFalloDefault;
        EnableColliders();
        m_planeCollider.IsEnabled = true;
        ResetAnimation();
    }

    void ResetAnimation()
    {
        m_animator.RootMotion = true;
        foreach (var parameter in new[] { directionX, directionZ, speed, distancia, altura, mirror, salidaPortero, lanzarParada, cogerSalida, golEncajado, balonSuelto, penalty }) m_animator[parameter] = 0;
        m_animator.Play("ParadoSinBalon");
    }

    public void EnableGoalkeeper()
    {
        m_accionPortero = AccionPortero.IDLE;
        jugador.Active = true;
    }

    public void DisableGoalkeeper()
    {
        m_accionPortero = AccionPortero.DISABLED;
        jugador.Active = false;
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
        (Place, m_firstShootCompleted) = (SavedGoalkeeperData.Position, SavedGoalkeeperData.FirstShootCompleted);
    }
}
