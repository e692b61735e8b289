/*
 * Moves him between shots, driven by m_accionPortero, which the dive code shares. Beat runs the
 * handler of the current action: coming out, going home or taking his place; in PARADA and
 * DISABLED it does nothing. The handlers turn him and set animator parameters, and WalkTo ends in
 * StopPortero, which puts him back to IDLE. CalcularPosicion finds where he should stand, and
 * TakePlace may start a far run through CalcularSalidaLejana.
 */
namespace Game.Match.Ball;

/// <summary>Where he stands and goes while nobody shoots.</summary>
public sealed partial class PorteroIA
{
    /// <summary>Metres from the goal within which a loose ball draws him out.</summary>
    const float c_SALIDA_LEJANA_DISTANCE = 14;
    const float c_POSICIONAMIENTO_DISTANCE_FACTOR = 0.8f;
    /// <summary>
    /// SlowBallSquared is compared with a squared speed, so 10 stands for about 3.2.
    /// </summary>
    const float ArrivedOut = 0.25f, ArrivedHome = 0.15f, GatherDistance = 2, SlowBallSquared = 10;
    /// <summary>Degrees beside the straight line out of the goal from which on he covers a post.</summary>
    const float StraightAngle = 15;

    static readonly Vector3[] m_goalkeeperArea = [new(-17, 0, 45), new(17, 0, 45), new(17, 0, 31.35f), new(-17, 0, 31.35f)];

    Vector3 m_targetSalida;
    bool m_salidaPorteroLejana, m_targetSalidaReached;

    protected override void Beat()
    {
        if (m_accionPortero is AccionPortero.DISABLED or AccionPortero.PARADA || ReplayMNG.Instance.Playing) return;
        if (Ball.IsDone)
        {
            m_cogerPelota = false;
            StopPortero();
            return;
        }
        // The order matters: a handler that changes the action hands over to a later one in the
        // same beat, as when GoHome arrives and TakePlace follows at once.
        if (m_accionPortero == AccionPortero.SALIDA) ComeOut();
        if (m_accionPortero == AccionPortero.RECUPERAR_POSICION) GoHome();
        if (m_accionPortero == AccionPortero.IDLE) TakePlace();
    }

    void ComeOut()
    {
        if (m_salidaPorteroLejana) ComeFarOut();
        else if (Vector3.Distance(Place, m_targetSalida) < ArrivedOut)
        {
            LookAtTarget(Ball.CurrentBallPosition());
            m_animator[speed] = 0;
        }
        else LookAtTarget(m_targetSalida);
        if (m_accionPortero != AccionPortero.SALIDA || m_cogerPelota) return;
        if (Vector3.Distance(Ball.CurrentBallPosition(), Place) >= GatherDistance) return;
        // Sets IDLE, so TakePlace still runs in this beat and may send him out again;
        // m_cogerPelota, which StopPortero leaves alone, then keeps him from gathering twice. Step
        // tries the catch while that flag is set.
        StopPortero();
        m_animator[cogerSalida] = 1;
        m_cogerPelota = true;
    }

    void ComeFarOut()
    {
        var ball = Ball.CurrentBallPosition();
        if (!KMath.IsPointInside(ball, m_goalkeeperArea)) RecuperarPosicion();
        else if (m_targetSalidaReached) LookAtTarget(m_targetSalida = ball);
        else
        {
            if (!m_cogerPelota) LookAtTarget(m_targetSalida);
            var isBallSlow = Ball.Ball.velocity.LengthSquared() < SlowBallSquared;
            m_targetSalidaReached = isBallSlow || Vector3.Distance(Place, m_targetSalida) < ArrivedOut;
        }
    }

    void GoHome()
    {
        LookAtTarget(Ball.CurrentBallPosition());
        WalkTo(CalcularPosicion(false));
    }

    /// <summary>He only turns to the ball until the first pass was played. Then he goes between it and the goal.</summary>
    void TakePlace()
    {
        LookAtTarget(PointToWatch());
        if (AIManager.Instance.AgentWithBall.OrNone()?.WhoPassedMe is not null) m_firstShootCompleted = true;
        if (m_firstShootCompleted && !VuruduCore.IsTraining) WalkTo(CalcularPosicion(true));
        CalcularSalidaLejana();
    }

    Vector3 PointToWatch()
    {
        var ball = Ball.CurrentBallPosition();
        if (Play is not { SequenceType: SCTypes.SequenceType.GoalkeeperMinigame }) return ball;
        // Halfway between the ball and a point far in front of him, so he turns less than the ball
        // moves aside. From (0, 0, 45), a ball at (4, 0, 30) gives about (2, 0, 7.2): a turn of 3
        // degrees instead of 15.
        return new((ball.X + Place.X) / 2, ball.Y / 2, (ball.Z - Vector3.Distance(ball, Place)) / 2);
    }

    public void LookAtTarget(Vector3 target) => Object.LookAt(target with { Y = Place.Y });

    void WalkTo(Vector3 target)
    {
        if (Vector3.Distance(Place, target) < ArrivedHome)
        {
            StopPortero();
            return;
        }
        // He looks elsewhere while he walks, so the way is turned into his own frame for the
        // animator. The arrival test above keeps a zero vector from Normalize, which would give
        // NaN.
        var way = Vector3.Transform(Vector3.Normalize(target - Place), Quaternion.Inverse(Object.Rotation));
        Walk(way.X, way.Z, pace: 1);
        Place = Place with { Y = 0 };
    }

    void Walk(float right, float forward, float pace)
    {
        m_animator[directionX] = right;
        m_animator[directionZ] = forward;
        m_animator[speed] = pace;
    }

    public void StopPortero()
    {
        m_accionPortero = AccionPortero.IDLE;
        m_salidaPorteroLejana = m_targetSalidaReached = false;
        m_animator[salidaPortero] = 0;
        Walk(0, 0, pace: 0);
    }

    /// <summary>Somebody has the ball: he goes back to his place.</summary>
    public void RecuperarPosicion()
    {
        if (m_accionPortero is not (AccionPortero.PARADA or AccionPortero.SALIDA)) return;
        m_cogerPelota = false;
        // A dive still waiting would otherwise start while he walks home.
        StopRoutines(nameof(DiveAfter));
        StopPortero();
        m_animator.InSteps = false;
        m_animator.Play("ParadoSinBalon");
        // Comes after StopPortero, which sets IDLE and speed 0. The plane is switched off when a
        // ball comes at him, and the next launch must hit it to find a crossing.
        m_accionPortero = AccionPortero.RECUPERAR_POSICION;
        m_planeCollider.IsEnabled = true;
        m_animator[speed] = 1;
    }

    /// <summary>Home, or the place from which he covers the near post of a ball from the side.</summary>
    public Vector3 CalcularPosicion(bool usarFactorPosicionamiento)
    {
        var share = usarFactorPosicionamiento ? Math.Clamp(FactorPosicionamiento, 0, 1) : 0;
        return Vector3.Lerp(m_restorePosition, PlaceAgainst(Ball.CurrentBallPositionXZ()), share);
    }

    Vector3 PlaceAgainst(Vector3 ball)
    {
        if (ball == m_centroPorteriaRef) return m_restorePosition;
        var way = Vector3.Normalize(ball - m_centroPorteriaRef);
        var angle = KMath.AngleSigned(-Vector3.UnitZ, way, Vector3.UnitY);
        if (MathF.Abs(angle) < StraightAngle) return m_restorePosition;
        var post = angle < 0 ? m_posteDer : m_posteIzq;
        var toPost = post - m_centroPorteriaRef;
        // The way to the post without its part along his right. With a post 3.6 metres straight
        // beside the centre and him turned by 30 degrees, that is 3.6 * sin 30 = 1.8.
        var depth = (toPost - Object.Right * Vector3.Dot(toPost, Object.Right)).Length();
        var from = m_centroPorteriaRef + way * depth;
        var widest = m_restorePosition + Vector3.Normalize(toPost) * (c_POSICIONAMIENTO_DISTANCE_FACTOR * toPost.Length());
        // Flat puts Z into Y, so place.Y goes back as Z. Without a meeting point he stays at home.
        var meet = KMath.LineLineIntersection(Flat(from), Flat(post), Flat(m_restorePosition), Flat(widest), out var place, true);
        return meet ? new(place.X, 0, place.Y) : m_restorePosition;
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    void SalidaPortero(Vector3 target, float pace)
    {
        m_accionPortero = AccionPortero.SALIDA;
        m_animator[salidaPortero] = 1;
        m_targetSalida = target;
        m_animator[speed] = pace;
    }

    /// <summary>Runs out for a ball near the goal that nobody is sure to get.</summary>
    void CalcularSalidaLejana()
    {
        if (Play.Autoplay || Play.GoalCinematic) return;
        if (Play.SequenceType is SCTypes.SequenceType.FreeKick or SCTypes.SequenceType.Corner) return;
        if (Ball.Ball.MovementMode is not (BallMovementMode.Path or BallMovementMode.Free)) return;
        if (AIManager.Instance.AgentWithBall.Exists()) return;
        if (Vector3.Distance(m_centroPorteriaRef, Ball.CurrentBallPositionXZ()) >= c_SALIDA_LEJANA_DISTANCE) return;
        // A receiver who can control the ball and is not chasing it counts as sure to get it. With
        // no receiver the pattern does not match, and he comes out.
        if (Receiver is { ImpossibleControl: false, ChasingBall: false }) return;
        m_salidaPorteroLejana = true;
        SalidaPortero(KMath.GetClosestPointFromLine(Ball.PathEndPoint, Ball.FinalBallPosition, Place) with { Y = 0 }, 1);
    }
}
