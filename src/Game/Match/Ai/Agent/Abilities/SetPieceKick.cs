using static Game.Match.Ai.ActionPoint;

namespace Game.Match.Ai;

/// <summary>Free kicks, corners, penalties and the kicks of drills: places the taker for his run-up, and starts it after a wait.</summary>
sealed class SetPieceKick(Agent agent) : AgentAbility(agent)
{
    /// <summary>Degrees to the side from which corners are taken.</summary>
    const float CornerTurn = 30;

    bool m_specialShootMirror;
    /// <summary>Seconds that he waits before his run-up.</summary>
    float m_specialShootDelay;

    /// <summary>Which variation of the animation he uses.</summary>
    public int SpecialShootValue { get; private set; }
    public ShotType SpecialShootType { get; private set; }

    public void SetUpSpecialShoot(ActionPoint actionPoint)
    {
        SpecialShootType = actionPoint.ShootType;
        m_specialShootMirror = actionPoint.Leg == ShootingLeg.LEFT;
        m_specialShootDelay = SCPublicParams.Instance.SPECIAL_SHOOT_WAITING_TIME;
        var offset = ChooseRunUp();
        if (m_specialShootMirror) offset.X = -offset.X;

        BallController.Instance.Ball.Object.Position = Position;
        var aim = Turn.Towards(actionPoint.PlayerLookAt.Position - Position);
        if (SpecialShootType is ShotType.CORNER or ShotType.TRAINING_SPECIAL)
            aim *= Turn.Degrees(0, m_specialShootMirror ? -CornerTurn : CornerTurn, 0);
        Position = AIManager.Instance.PlaceAtBall(Position, aim, offset);
        Object.Rotation = aim;
        Agent.CurrentAgentStatus = Agent.AgentStatus.SPECIAL_SHOOT;
        Agent.LockRotation = true;
    }

    /// <summary>Chooses the animation and the wait, and returns where the run-up begins, seen from the ball.</summary>
    Vector3 ChooseRunUp()
    {
        switch (SpecialShootType)
        {
            case ShotType.FREEKICK: return Draw(SCValues.FREEKICK_OFFSET);
            case ShotType.FREEKICK_PASS:
                SpecialShootValue = 0;
                m_specialShootDelay = 0;
                return SCValues.FREEKICK_OFFSET[0];
            case ShotType.CORNER:
                m_specialShootDelay = 0;
                return Draw(SCValues.CORNER_OFFSET);
            case ShotType.PENALTY:
                AIManager.Instance.EnemyGoalkeeper?.PenaltyAnims();
                return Draw(SCValues.PENALTY_OFFSET);
            case ShotType.TRAINING_SPECIAL:
                SpecialShootValue = 0;
                return SCValues.TRAINING_SPECIAL_OFFSET;
            default: return default;
        }
    }

    Vector3 Draw(Vector3[] offsets) => offsets[SpecialShootValue = Dice.Whole(0, offsets.Length)];

    /// <summary>Starts the run-up after the wait that this kind of set piece has.</summary>
    public void Take() => Agent.Run(SpecialShoot(m_specialShootDelay));

    public IEnumerator<Wait> SpecialShoot(float delay)
    {
        yield return Wait.GameSeconds(delay);
        Animator[SCValues.ANIM_SHOOT_VARIATION] = SpecialShootValue;
        Animator[SCValues.ANIM_MIRROR] = m_specialShootMirror ? 1 : 0;
        Animator.Fire(SpecialShootType switch
        {
            ShotType.CORNER => SCValues.ANIM_SHOOT_CORNER,
            ShotType.PENALTY => SCValues.ANIM_SHOOT_PENALTY,
            ShotType.TRAINING_SPECIAL => SCValues.ANIM_SHOOT_TRAINING,
            _ => SCValues.ANIM_SHOOT_FREEKICK,
        });
    }
}
