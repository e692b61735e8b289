namespace Game.Match.Ball;

/// <summary>Where and when he dives. He is never unlucky: a goal is a ball that is too far aside for him at this difficulty, and then his dive comes a little late.</summary>
public sealed partial class PorteroIA
{
    /// <summary>Metres a second at which his step to the side is at full speed.</summary>
    const float c_MAX_VELOCITY = 3.15f;
    const float c_SALIDA_DISTANCE = 9;
    /// <summary>The widest saves that come in time: by difficulty, and when he misses the most.</summary>
    const float MAX_DISTANCE_FALLO_PARADA_NORMAL = 3.5f, MAX_DISTANCE_FALLO_PARADA_IMPOSIBLE = 5, MIN_DISTANCE_FALLO_PARADA = 1.5f;
    /// <summary>Seconds by which a missing dive is late.</summary>
    const float FALLO_DELAY = 0.2f;
    /// <summary>Up to the first distance he catches standing, up to the second diving. From there on he parries, up to the third without a step.</summary>
    const float MAX_DISTANCE_COGER_CENTR0 = 0.75f, MAX_DISTANCE_COGER_LATERAL = 1.75f, MAX_DISTANCE_DESPEJE_LATERAL = 3.5f;
    const float LOW_HEIGHT = 0.125f, MEDIUM_HEIGHT = 1.125f, HIGH_HEIGHT = 2.25f;
    const float PARADO_BAJO_HEIGHT = 0.125f, PARADO_RODILLA_HEIGHT = 0.5f, PARADO_CINTURA_HEIGHT = 0.9f, PARADO_PECHO_HEIGHT = 1.25f, PARADO_CABEZA_HEIGHT = 1.75f, PARADO_SALTO_HEIGHT = 2.25f;
    /// <summary>How far behind the curve's end a ball still counts as coming at him.</summary>
    const float BeyondPath = 4;
    const float HandsStayUp = 0.1f, LooseBallDistance = 5;

    static readonly Vector3 hands = new(0.275f, 0.3f, 0.125f), superHands = new(0.5f, 0.6f, 0.125f);

    Vector3 m_targetParada;
    float m_paradaHeight, m_paradaDistance, m_paradaEventTime, m_currentFailDistance = MAX_DISTANCE_FALLO_PARADA_NORMAL;

    /// <summary>The ball was launched: does it come at him?</summary>
    public void CalcularInterseccionPorteria(SwipeMode mode)
    {
        if (mode == SwipeMode.Pass || m_accionPortero == AccionPortero.DISABLED) return;
        var way = Ball.PathEndPoint - Ball.PathStartPoint;
        if (way != Vector3.Zero && PhysicsWorld.Cast(Ball.PathStartPoint, way, Ball.PathLength + BeyondPath, TAGS.LAYER_GOALKEEPER_PLANE) is { } hit && hit.Collider.Object.Name == m_planeCollider.Object.Name)
        {
            m_targetParada = Ball.GetClosestPointFromCurve(hit.Point);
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

    /// <summary>Sets his dive for a target, and answers the seconds until it must start.</summary>
    public float CalcularTiempoParada(Vector3 targetParada)
    {
        var length = Ball.GetIntersectionLength(targetParada);
        var local = Object.ToLocal(targetParada);
        (m_paradaHeight, m_paradaDistance) = (local.Y, local.X);
        (m_animator[altura], m_animator[distancia], m_animator[mirror]) = (local.Y, MathF.Abs(local.X), local.X < 0 ? 1 : 0);
        m_paradaEventTime = CalculateParadaEventTime(MathF.Abs(local.X), local.Y);
        var arrival = Ball.PathLength > 0 ? length * Ball.PathDuration / Ball.PathLength : 0;
        return Math.Max(arrival - Ball.ElapsedTimeFromStart - m_paradaEventTime, 0);
    }

    /// <summary>Seconds from the start of a save until his hands are at a ball this far aside and this high.</summary>
    public static float CalculateParadaEventTime(float distance, float height)
    {
        if (distance < MAX_DISTANCE_COGER_CENTR0) return StandingEventTime(height);
        if (distance < MAX_DISTANCE_COGER_LATERAL)
            return Between(distance, MAX_DISTANCE_COGER_CENTR0, MAX_DISTANCE_COGER_LATERAL,
                ByHeight(height, SaveClips.COGER_CORTO_BAJO, SaveClips.COGER_CORTO_MEDIO, SaveClips.COGER_CORTO_ALTO),
                ByHeight(height, SaveClips.COGER_LARGO_BAJO, SaveClips.COGER_LARGO_MEDIO, SaveClips.COGER_LARGO_ALTO));
        return Between(distance, MAX_DISTANCE_COGER_LATERAL, MAX_DISTANCE_DESPEJE_LATERAL,
            ByHeight(height, SaveClips.DESPEJE_CORTO_BAJO, SaveClips.DESPEJE_CORTO_MEDIO, SaveClips.DESPEJE_CORTO_ALTO),
            ByHeight(height, SaveClips.DESPEJE_LARGO_BAJO, SaveClips.DESPEJE_LARGO_MEDIO, SaveClips.DESPEJE_LARGO_ALTO));
    }

    static float StandingEventTime(float height) => height switch
    {
        < PARADO_RODILLA_HEIGHT => Between(height, PARADO_BAJO_HEIGHT, PARADO_RODILLA_HEIGHT, SaveClips.COGER_PARADO_BAJO.EVENT_TIME, SaveClips.COGER_PARADO_RODILLA.EVENT_TIME),
        < PARADO_CINTURA_HEIGHT => Between(height, PARADO_RODILLA_HEIGHT, PARADO_CINTURA_HEIGHT, SaveClips.COGER_PARADO_RODILLA.EVENT_TIME, SaveClips.COGER_PARADO_CINTURA.EVENT_TIME),
        < PARADO_PECHO_HEIGHT => Between(height, PARADO_CINTURA_HEIGHT, PARADO_PECHO_HEIGHT, SaveClips.COGER_PARADO_CINTURA2.EVENT_TIME, SaveClips.COGER_PARADO_PECHO.EVENT_TIME),
        < PARADO_CABEZA_HEIGHT => Between(height, PARADO_PECHO_HEIGHT, PARADO_CABEZA_HEIGHT, SaveClips.COGER_PARADO_PECHO.EVENT_TIME, SaveClips.COGER_PARADO_CABEZA.EVENT_TIME),
        _ => Between(height, PARADO_CABEZA_HEIGHT, PARADO_SALTO_HEIGHT, SaveClips.COGER_PARADO_CABEZA.EVENT_TIME, SaveClips.COGER_PARADO_SALTO.EVENT_TIME),
    };

    static float ByHeight(float height, SaveClip low, SaveClip middle, SaveClip high) => height < MEDIUM_HEIGHT
        ? Between(height, LOW_HEIGHT, MEDIUM_HEIGHT, low.EVENT_TIME, middle.EVENT_TIME)
        : Between(height, MEDIUM_HEIGHT, HIGH_HEIGHT, middle.EVENT_TIME, high.EVENT_TIME);

    static float Between(float value, float from, float to, float early, float late) => float.Lerp(early, late, Math.Clamp(KMath.Remap(value, from, to, 0, 1), 0, 1));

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
        m_despejarPelota = aside >= MAX_DISTANCE_COGER_LATERAL;
        m_cogerPelota = !m_despejarPelota;
        CallAfter(wait, LanzarParada);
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
        var step = aside > MAX_DISTANCE_DESPEJE_LATERAL ? aside - MAX_DISTANCE_DESPEJE_LATERAL : aside < MAX_DISTANCE_COGER_CENTR0 ? aside : 0;
        var pace = step == 0 ? 0 : wait == 0 ? 1 : Math.Clamp(step / wait / c_MAX_VELOCITY, 0, 1);
        (m_animator[speed], m_animator[directionX], m_animator[directionZ]) = (pace, step == 0 ? 0 : m_paradaDistance > 0 ? 1 : -1, 0);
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
