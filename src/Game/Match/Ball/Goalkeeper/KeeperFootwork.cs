using AccionPortero = Game.Match.Ball.PorteroIA.AccionPortero;

namespace Game.Match.Ball;

/// <summary>Where the goalkeeper stands and goes while he is not diving: to his place, out for a loose ball, and back home.</summary>
/// <param name="onTurningBack">Called when he gives up a save or a run, and goes home.</param>
sealed class KeeperFootwork(
    SceneObject keeper, KeeperAnimation animation, KeeperHands hands, KeeperGoal goal, KeeperDifficulty difficulty, Action onTurningBack)
{
    /// <summary>Metres from the goal within which he comes out: for the end of a pass, and for a loose ball.</summary>
    const float c_SALIDA_DISTANCE = 9, c_SALIDA_LEJANA_DISTANCE = 14;
    /// <summary>Metres from him to the ball: he bends down for it, or goes after it when a dive is over.</summary>
    const float GatherDistance = 2, LooseBallDistance = 5;
    /// <summary>Metres from a place at which he counts as there.</summary>
    const float ArrivedOut = 0.25f, ArrivedHome = 0.15f;
    const float SlowBallSpeedSquared = 10;

    Vector3 m_targetSalida;
    bool m_salidaPorteroLejana, m_targetSalidaReached;

    public AccionPortero m_accionPortero { get; set; } = AccionPortero.DISABLED;
    /// <summary>The first pass has arrived. Until then he keeps the place that the play gave him, and only turns.</summary>
    public bool m_firstShootCompleted { get; set; }

    static BallController Ball => BallController.Instance;
    static SequenceMNG Play => SequenceMNG.Instance;
    static Agent? Receiver => AIManager.Instance.TheChosenOne.OrNone();
    Vector3 Place => keeper.Position;

    public void Reset()
    {
        m_targetSalida = Vector3.Zero;
        m_salidaPorteroLejana = m_targetSalidaReached = m_firstShootCompleted = false;
    }

    public void Beat()
    {
        if (m_accionPortero is AccionPortero.DISABLED or AccionPortero.PARADA || ReplayMNG.Instance.Playing) return;
        if (Ball.IsDone)
        {
            hands.m_cogerPelota = false;
            StopPortero();
            return;
        }
        // Each of these may hand over to the next within the same beat.
        if (m_accionPortero == AccionPortero.SALIDA) ComeOut();
        if (m_accionPortero == AccionPortero.RECUPERAR_POSICION) GoHome();
        if (m_accionPortero == AccionPortero.IDLE) TakePlace();
    }

    public void StopPortero()
    {
        m_accionPortero = AccionPortero.IDLE;
        m_salidaPorteroLejana = m_targetSalidaReached = false;
        animation.Stop();
    }

    /// <summary>He gives up a save or a run, and goes back to the middle of his goal.</summary>
    public void RecuperarPosicion()
    {
        if (m_accionPortero is not (AccionPortero.PARADA or AccionPortero.SALIDA)) return;
        hands.m_cogerPelota = false;
        onTurningBack();
        StopPortero();
        animation.StandUp();
        m_accionPortero = AccionPortero.RECUPERAR_POSICION;
        animation.SetPace(1);
    }

    public void GetUpAfterDive()
    {
        if (Ball.IsDone) StopPortero();
        else if (m_accionPortero == AccionPortero.RECUPERAR_POSICION) return;
        else if (Vector3.Distance(Ball.CurrentBallPosition(), Place) < LooseBallDistance) SalidaPortero(Ball.CurrentBallPosition());
        else RecuperarPosicion();
    }

    /// <summary>He comes out for a pass that ends near the goal before an attacker has it.</summary>
    public void CalcularSalida()
    {
        var end = Ball.PathEndPoint;
        if (!AIManager.Instance.IsPointInsideField(end) || goal.DistanceTo(end) >= c_SALIDA_DISTANCE) return;
        if (Receiver?.StoredInterceptPoint is { Type: not BallController.BallPoint.PointType.PRE_PATH_END }) SalidaPortero(end);
    }

    /// <summary>He comes out for a ball near the goal that nobody is sure to get.</summary>
    void CalcularSalidaLejana()
    {
        if (Play.Autoplay || Play.GoalCinematic) return;
        if (Play.SequenceType is SCTypes.SequenceType.FreeKick or SCTypes.SequenceType.Corner) return;
        if (Ball.Ball.MovementMode is not (BallMovementMode.Path or BallMovementMode.Free)) return;
        if (AIManager.Instance.AgentWithBall.Exists()) return;
        if (goal.DistanceTo(Ball.CurrentBallPositionXZ()) >= c_SALIDA_LEJANA_DISTANCE) return;
        if (Receiver is { ImpossibleControl: false, ChasingBall: false }) return;
        m_salidaPorteroLejana = true;
        SalidaPortero(KMath.GetClosestPointFromLine(Ball.PathEndPoint, Ball.FinalBallPosition, Place) with { Y = 0 });
    }

    void SalidaPortero(Vector3 target)
    {
        m_accionPortero = AccionPortero.SALIDA;
        m_targetSalida = target;
        animation.RunOut();
    }

    void ComeOut()
    {
        if (m_salidaPorteroLejana) ComeFarOut();
        else if (Vector3.Distance(Place, m_targetSalida) < ArrivedOut)
        {
            LookAtTarget(Ball.CurrentBallPosition());
            animation.SetPace(0);
        }
        else LookAtTarget(m_targetSalida);
        if (m_accionPortero != AccionPortero.SALIDA || hands.m_cogerPelota) return;
        if (Vector3.Distance(Ball.CurrentBallPosition(), Place) >= GatherDistance) return;
        StopPortero();
        animation.Gather();
        hands.m_cogerPelota = true;
    }

    /// <summary>He runs to the ball's way first, then after the ball itself, as long as it stays in his area.</summary>
    void ComeFarOut()
    {
        var ball = Ball.CurrentBallPosition();
        if (!KeeperGoal.IsInPenaltyArea(ball)) RecuperarPosicion();
        else if (m_targetSalidaReached) LookAtTarget(m_targetSalida = ball);
        else
        {
            if (!hands.m_cogerPelota) LookAtTarget(m_targetSalida);
            var isBallSlow = Ball.Ball.velocity.LengthSquared() < SlowBallSpeedSquared;
            m_targetSalidaReached = isBallSlow || Vector3.Distance(Place, m_targetSalida) < ArrivedOut;
        }
    }

    void GoHome()
    {
        LookAtTarget(Ball.CurrentBallPosition());
        WalkTo(CalcularPosicion(usarFactorPosicionamiento: false));
    }

    void TakePlace()
    {
        if (goal.IsStranded(Place) && !VuruduCore.IsTraining)
        {
            m_accionPortero = AccionPortero.RECUPERAR_POSICION;
            return;
        }
        LookAtTarget(PointToWatch());
        if (AIManager.Instance.AgentWithBall.OrNone()?.WhoPassedMe is not null) m_firstShootCompleted = true;
        if (m_firstShootCompleted && !VuruduCore.IsTraining) WalkTo(CalcularPosicion(usarFactorPosicionamiento: true));
        CalcularSalidaLejana();
    }

    Vector3 CalcularPosicion(bool usarFactorPosicionamiento)
    {
        if (!usarFactorPosicionamiento) return goal.m_restorePosition;
        var covering = goal.PlaceAgainst(Ball.CurrentBallPositionXZ(), keeper.Right);
        return Vector3.Lerp(goal.m_restorePosition, covering, Math.Clamp(difficulty.FactorPosicionamiento, 0, 1));
    }

    /// <summary>When the user keeps goal, he faces farther up the pitch than the ball is, so that he stands squarer to it.</summary>
    Vector3 PointToWatch()
    {
        var ball = Ball.CurrentBallPosition();
        if (Play is not { SequenceType: SCTypes.SequenceType.GoalkeeperMinigame }) return ball;
        return new((ball.X + Place.X) / 2, ball.Y / 2, (ball.Z - Vector3.Distance(ball, Place)) / 2);
    }

    void LookAtTarget(Vector3 target) => keeper.LookAt(target with { Y = Place.Y });

    void WalkTo(Vector3 target)
    {
        if (Vector3.Distance(Place, target) < ArrivedHome)
        {
            StopPortero();
            return;
        }
        var way = Vector3.Transform(Vector3.Normalize(target - Place), Quaternion.Inverse(keeper.Rotation));
        animation.Walk(way.X, way.Z, pace: 1);
        keeper.Position = Place with { Y = 0 };
    }
}
