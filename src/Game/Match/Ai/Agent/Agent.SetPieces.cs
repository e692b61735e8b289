namespace Game.Match.Ai;

/// <summary>Free kicks, corners, penalties and the kicks of drills: he stands where his run-up begins, waits, and comes.</summary>
public sealed partial class Agent
{
    /// <summary>Degrees to the side from which corners are taken.</summary>
    const float CornerTurn = 30;

    bool m_specialShootMirror;
    /// <summary>Seconds.</summary>
    float m_specialShootDelay;

    /// <summary>Which animation his set piece has.</summary>
    public int SpecialShootValue { get; private set; }
    public ActionPoint.ShotType SpecialShootType { get; private set; }

    public void SetUpSpecialShoot(ActionPoint actionPoint)
    {
        SpecialShootType = actionPoint.ShootType;
        m_specialShootMirror = actionPoint.Leg == ActionPoint.ShootingLeg.LEFT;
        m_specialShootDelay = SCPublicParams.Instance.SPECIAL_SHOOT_WAITING_TIME;
        var offset = ChooseRunUp();
        if (m_specialShootMirror) offset.X = -offset.X;

        var ball = BallController.Instance.Ball.Object;
        ball.Position = Position;
        var aim = Turn.Towards(actionPoint.PlayerLookAt.Position - Position);
        if (SpecialShootType is ActionPoint.ShotType.CORNER or ActionPoint.ShotType.TRAINING_SPECIAL)
            aim *= Turn.Degrees(0, m_specialShootMirror ? -CornerTurn : CornerTurn, 0);
        Position = AIManager.Instance.PlaceAtBall(Position, aim, offset);
        Object.Rotation = aim;
        CurrentAgentStatus = AgentStatus.SPECIAL_SHOOT;
        LockRotation = true;
    }

    /// <summary>Answers where the run-up begins, seen from the ball.</summary>
    Vector3 ChooseRunUp()
    {
        switch (SpecialShootType)
        {
            case ActionPoint.ShotType.FREEKICK: return Draw(SCValues.FREEKICK_OFFSET);
            case ActionPoint.ShotType.FREEKICK_PASS:
                SpecialShootValue = 0;
                m_specialShootDelay = 0;
                return SCValues.FREEKICK_OFFSET[0];
            case ActionPoint.ShotType.CORNER:
                m_specialShootDelay = 0;
                return Draw(SCValues.CORNER_OFFSET);
            case ActionPoint.ShotType.PENALTY:
                AIManager.Instance.EnemyGoalkeeper?.PenaltyAnims();
                return Draw(SCValues.PENALTY_OFFSET);
            case ActionPoint.ShotType.TRAINING_SPECIAL:
                SpecialShootValue = 0;
                return SCValues.TRAINING_SPECIAL_OFFSET;
            default: return default;
        }
    }

    Vector3 Draw(Vector3[] offsets) => offsets[SpecialShootValue = Dice.Whole(0, offsets.Length)];

    public IEnumerator<Wait> SpecialShoot(float delay)
    {
        yield return Wait.GameSeconds(delay);
        Animator[SCValues.ANIM_SHOOT_VARIATION] = SpecialShootValue;
        Animator[SCValues.ANIM_MIRROR] = m_specialShootMirror ? 1 : 0;
        Animator.Fire(SpecialShootType switch
        {
            ActionPoint.ShotType.CORNER => SCValues.ANIM_SHOOT_CORNER,
            ActionPoint.ShotType.PENALTY => SCValues.ANIM_SHOOT_PENALTY,
            ActionPoint.ShotType.TRAINING_SPECIAL => SCValues.ANIM_SHOOT_TRAINING,
            _ => SCValues.ANIM_SHOOT_FREEKICK,
        });
    }
}
