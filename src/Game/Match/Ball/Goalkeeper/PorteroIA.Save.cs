namespace Game.Match.Ball;

/// <summary>Where and when he dives. He is never unlucky: a goal is a ball that is too far aside for him at this difficulty,
/// and then his dive comes a little late.</summary>
public sealed partial class PorteroIA
{
    /// <summary>Metres a second at which his step to the side is at full speed.</summary>
    const float c_MAX_VELOCITY = 3.15f;
    /// <summary>Metres from the goal within which he comes out for a pass.</summary>
    const float c_SALIDA_DISTANCE = 9;
    /// <summary>The widest saves that come in time: by difficulty, and when he misses the most.</summary>
    const float MAX_DISTANCE_FALLO_PARADA_NORMAL = 3.5f, MAX_DISTANCE_FALLO_PARADA_IMPOSIBLE = 5, MIN_DISTANCE_FALLO_PARADA = 1.5f;
    /// <summary>Seconds by which a missing dive is late.</summary>
    const float FALLO_DELAY = 0.2f;
    /// <summary>How far behind the curve's end a ball still counts as coming at him.</summary>
    const float BeyondPath = 4;
    const float HandsStayUp = 0.1f, LooseBallDistance = 5;
    const float BarHeight = 2.44f, LineTolerance = 0.1f, WatchingPace = 0.6f;

    static readonly Vector3 hands = new(0.275f, 0.3f, 0.125f), superHands = new(0.5f, 0.6f, 0.125f);

    Vector3 m_targetParada;
    /// <summary>Where and when a ball passes him that comes down before him.</summary>
    BallController.BallPoint? rolledBall;
    bool isWatching;
    float m_paradaDistance, m_paradaEventTime, m_currentFailDistance = MAX_DISTANCE_FALLO_PARADA_NORMAL;

    /// <summary>He does not dive for a shot that will miss the frame by more metres than this.</summary>
    public float ClearMiss { get; set; } = float.PositiveInfinity;

    /// <summary>The ball was launched: does it come at him?</summary>
    public void CalcularInterseccionPorteria(SwipeMode mode)
    {
        rolledBall = null;
        if (mode == SwipeMode.Pass || m_accionPortero == AccionPortero.DISABLED) return;
        if (mode == SwipeMode.Shoot && IsClearlyWide(Ball.PathEndPoint)) WatchItGo();
        else if (WhereBallCrossesHisPlane() is { } crossing)
        {
            rolledBall = mode == SwipeMode.Shoot ? null : Ball.PassingAfterFlight(m_planeCollider.Object.Position, Object.Forward);
            m_targetParada = rolledBall?.Point ?? Ball.GetClosestPointFromCurve(crossing);
            Debugger.Log(LogTag, $"m_targetParada:{m_targetParada}");
            m_planeCollider.IsEnabled = false;
            CalcularParada(ParadaMode.DEFAULT);
        }
        else if (mode == SwipeMode.Shoot)
        {
            m_targetParada = Ball.PathEndPoint;
            CalcularParada(ParadaMode.DEFAULT);
        }
        else if (!m_despejarPelota) CalcularSalida();
    }

    bool IsClearlyWide(Vector3 end)
    {
        // What comes down before the line may still bounce in.
        if (end.Z < m_centroPorteriaRef.Z - LineTolerance) return false;
        return end.X < m_posteIzq.X - ClearMiss || end.X > m_posteDer.X + ClearMiss || end.Y > BarHeight + ClearMiss;
    }

    /// <summary>He steps towards the ball's side, and follows it with his eyes.</summary>
    void WatchItGo()
    {
        m_accionPortero = AccionPortero.PARADA;
        m_cogerPelota = m_despejarPelota = false;
        isWatching = true;
        var aside = Object.ToLocal(Ball.PathEndPoint).X;
        Walk(MathF.Sign(aside), 0, pace: Math.Min(MathF.Abs(aside) / Ball.PathDuration / c_MAX_VELOCITY, WatchingPace));
        CallAfter(Ball.PathDuration, StopPortero);
    }

    Vector3? WhereBallCrossesHisPlane()
    {
        var way = Ball.PathEndPoint - Ball.PathStartPoint;
        if (way == Vector3.Zero) return null;
        var hit = PhysicsWorld.Cast(Ball.PathStartPoint, way, Ball.PathLength + BeyondPath, TAGS.LAYER_GOALKEEPER_PLANE);
        return hit?.Collider == m_planeCollider ? hit.Value.Point : null;
    }

    /// <summary>Sets his dive for a target, and answers the seconds until it must start.</summary>
    public float CalcularTiempoParada(Vector3 targetParada)
    {
        var length = Ball.GetIntersectionLength(targetParada);
        var local = Object.ToLocal(targetParada);
        m_paradaDistance = local.X;
        m_animator[altura] = local.Y;
        m_animator[distancia] = MathF.Abs(local.X);
        m_animator[mirror] = local.X < 0 ? 1 : 0;
        m_paradaEventTime = CalculateParadaEventTime(MathF.Abs(local.X), local.Y);
        var arrival = rolledBall?.BallTimeToReach ?? (Ball.PathLength > 0 ? length * Ball.PathDuration / Ball.PathLength : 0);
        return Math.Max(arrival - Ball.ElapsedTimeFromStart - m_paradaEventTime, 0);
    }

    /// <summary>Seconds from the start of a save until his hands are at a ball this far aside and this high.</summary>
    public static float CalculateParadaEventTime(float distance, float height) => SaveClips.ContactSeconds(distance, height);

    /// <summary>Plans the dive towards m_targetParada, and answers the seconds until it starts.</summary>
    public float CalcularParada(ParadaMode mode)
    {
        var wait = CalcularTiempoParada(m_targetParada);
        var aside = MathF.Abs(m_paradaDistance);
        if (mode == ParadaMode.FORCED_FAIL)
        {
            Debugger.Log(LogTag, "Falla la parada por FORCE_FAIL");
            wait += FALLO_DELAY;
        }
        else if (mode == ParadaMode.DEFAULT && IsOutOfReach(aside)) wait += FALLO_DELAY;
        StepAside(aside, wait);
        m_accionPortero = AccionPortero.PARADA;
        m_despejarPelota = aside >= SaveClips.MAX_DISTANCE_COGER_LATERAL;
        m_cogerPelota = !m_despejarPelota;
        Run(DiveAfter(wait));
        return wait;
    }

    bool IsOutOfReach(float aside)
    {
        var failDistance = float.Lerp(m_currentFailDistance, MIN_DISTANCE_FALLO_PARADA, Math.Clamp(FactorFallo, 0, 1));
        Debugger.Log(LogTag, $"Factor fallo: {FactorFallo}, Distancia de parada: {aside}. Distancia de fallo: {failDistance}");
        if (aside <= failDistance) return false;
        Debugger.Log(LogTag, "Falla la parada por FACTOR FALLO");
        return true;
    }

    /// <summary>What a dive does not bridge he steps before it. For a ball close by he only steps.</summary>
    void StepAside(float aside, float wait)
    {
        var step = aside < SaveClips.MAX_DISTANCE_COGER_CENTR0 ? aside : Math.Max(aside - SaveClips.MAX_DISTANCE_DESPEJE_LATERAL, 0);
        if (step == 0) Walk(0, 0, pace: 0);
        else Walk(MathF.Sign(m_paradaDistance), 0, pace: wait == 0 ? 1 : Math.Min(step / wait / c_MAX_VELOCITY, 1));
    }

    /// <summary>Counts in physics steps, as the ball flies: by frames he would be later on a slow machine than on a fast one.</summary>
    IEnumerator<Wait> DiveAfter(float seconds)
    {
        m_animator.InSteps = true;
        for (; seconds > Clock.StepLength; seconds -= Clock.StepLength) yield return Wait.PhysicsStep;
        // The wall may have done his work meanwhile.
        if (Ball.Ball.MovementMode == BallMovementMode.Out) StopPortero();
        else LanzarParada();
    }

    void LanzarParada()
    {
        if (Receiver is { CurrentAgentStatus: Agent.AgentStatus.CONTROLLING }) return;
        m_enableIK = true;
        m_animator[lanzarParada] = 1;
        m_animator[speed] = 0;
        CallAfter(m_paradaEventTime + HandsStayUp, DisableIK);
    }

    /// <summary>The end of a dive, told by its clip.</summary>
    public void OnParadaFinalizada()
    {
        if (Ball.IsDone) StopPortero();
        else if (m_accionPortero == AccionPortero.RECUPERAR_POSICION) return;
        else if (Vector3.Distance(Ball.CurrentBallPosition(), Place) < LooseBallDistance) SalidaPortero(Ball.CurrentBallPosition(), 1);
        else RecuperarPosicion();
    }

    /// <summary>Comes out for a pass that ends near the goal before an attacker has it.</summary>
    void CalcularSalida()
    {
        var end = Ball.PathEndPoint;
        if (!AIManager.Instance.IsPointInsideField(end) || Vector3.Distance(end, m_centroPorteriaRef) >= c_SALIDA_DISTANCE) return;
        if (Receiver?.StoredInterceptPoint is { Type: not BallController.BallPoint.PointType.PRE_PATH_END }) SalidaPortero(end, 1);
    }

    /// <summary>For an automatic shot that must go in: he dives late, and the ball goes through him.</summary>
    public void CalcularParadaErronea(Vector3 targetPosition)
    {
        DisableColliders();
        m_targetParada = targetPosition;
        CalcularParada(ParadaMode.FORCED_FAIL);
    }

    /// <summary>The player steers this save.</summary>
    public float CalcularParadaMinijuego(Vector3 targetPosition)
    {
        m_targetParada = targetPosition;
        return CalcularParada(ParadaMode.MINIGAME);
    }

    public void ConfigureHandsColliders(bool super)
    {
        foreach (var hand in new[] { LeftHand, RightHand }) hand.Get<BoxCollider>().Size = super ? superHands : hands;
    }
}
