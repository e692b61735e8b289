namespace Game.Match.Ai;

/// <summary>His tackles, and the wall at a free kick.</summary>
public sealed partial class Agent
{
    const float FarthestTackle = 3;
    /// <summary>Metres between a kicker and a tackler, whose body leans half a metre and whose leg reaches a whole one.</summary>
    const float RoomToKick = 1.6f;
    /// <summary>Degrees. A tackle from straight ahead is made standing.</summary>
    const float FrontalAngle = 25;
    /// <summary>Newton seconds.</summary>
    const float StolenBallPush = 3;

    // Radius of his body: upright, in a wall, and in a wall after a rewind
    internal const float NormalRadius = 0.5f, WallRadius = 0.2f, RestoredWallRadius = 0.25f;

    /// <summary>Metres. With a defender this near he stays slim after the wall's jump.</summary>
    const float RoomToGrow = 1;
    const float LatestJump = 0.5f, SecondsAfterJump = 2, RealSecondsBetweenLooks = 0.2f;

    bool m_colliderRestoredAfterWall;

    // ---- tackles ----

    /// <summary>Only defenders and midfielders tackle, one at a time, and only somebody who is about to kick.</summary>
    public void TryTackle(Agent targetAgent)
    {
        if (Rol > SCTypes.AgentRol.MCD || targetAgent.CurrentAgentStatus != AgentStatus.SHOOTING) return;
        if (IsTackling || AIManager.Instance.IsSomeoneTackling) return;
        var way = Position - targetAgent.Position;
        if (way.Length() > FarthestTackle) return;
        IsTackling = true;
        AIManager.Instance.SetAgentTackling(this);
        if (MathF.Abs(targetAgent.Object.Forward.AngleTo(way)) < FrontalAngle)
            Tackle(SCValues.ANIM_FRONTAL_TACKLE, Dice.Whole(0, SCValues.FRONTAL_TACKLE_COUNT));
        else Tackle(SCValues.ANIM_LATERAL_TACKLE, 0);
    }

    /// <summary>Time stops at his kick, and that picture must not show a tackler standing inside him.</summary>
    /// <param name="share">How far his swing has come, 0 to 1.</param>
    void HoldOffTacklers(float share)
    {
        foreach (var defender in AIManager.Instance.DefenseAgents)
        {
            var way = (defender.Position - Position) with { Y = 0 };
            if (defender is { IsTackling: true, IsInMinigameMode: false } && way.Length() < RoomToKick * share)
                defender.Position = Position + way.Unit() * RoomToKick * share;
        }
    }

    void Tackle(string trigger, int variation)
    {
        IsTackling = true;
        Animator[SCValues.ANIM_TACKLE_VARIATION] = variation;
        Animator.Fire(trigger);
    }

    public void MinigameTackle()
    {
        Animator[SCValues.ANIM_MIRROR] = MinigameMirrorMode ? 1 : 0;
        Tackle(SCValues.ANIM_LATERAL_TACKLE, 0);
        StopAfterTackling = true;
    }

    public void ForceStandTackle()
    {
        Tackle(SCValues.ANIM_FRONTAL_TACKLE, 0);
        StopAfterTackling = false;
    }

    public void OnTackleFinished()
    {
        LockRotation = IsTackling = IsInMinigameMode = false;
        AIManager.Instance.SetAgentTackling(null);
        if (!StopAfterTackling) return;
        StopAfterTackling = false;
        StopAgent();
    }

    /// <summary>Called by the clip of the sliding tackle, when his foot is at the ball.</summary>
    public void AgentAnimLateralTackleHit()
    {
        if (!IsInMinigameMode) return;
        BallController.Instance.AddImpulse(Object.Forward * StolenBallPush);
        AgentToFight = null;
        IsInMinigameMode = false;
        BallController.Instance.BallStoleByDefender = true;
    }

    public void AgentAnimOnTackleJumpFinished() => StopAgent();

    // ---- walls ----

    /// <summary>A wall is narrow, and the ball bounces off it.</summary>
    void JoinWall()
    {
        CurrentAgentStatus = AgentStatus.WALL;
        SetBody(WallRadius, SequenceMNG.Instance.Autoplay ? Object.Layer : TAGS.LAYER_INTERACT_BALL);
    }

    internal void SetBody(float radius, string layer)
    {
        capsule.Radius = radius;
        Object.Layer = layer;
    }

    public void StartWall()
    {
        Animator[SCValues.ANIM_WALL_VARIATION] = Dice.Whole(0, 2);
        Animator[SCValues.ANIM_MIRROR] = Dice.Whole(0, 2);
        Animator.Fire(SCValues.ANIM_WALL);
    }

    public void WallJump()
    {
        WallShooting = Wall = false;
        Run(Jump());
    }

    IEnumerator<Wait> Jump()
    {
        yield return Wait.GameSeconds(Dice.Between(0, LatestJump));
        Animator.Fire(SCValues.ANIM_JUMP);
        yield return Wait.GameSeconds(SecondsAfterJump);
        m_colliderRestoredAfterWall = false;
        Run(ActiveCollider());
    }

    /// <summary>He grows to his full width again when nobody stands in it.</summary>
    IEnumerator<Wait> ActiveCollider()
    {
        if (m_colliderRestoredAfterWall) yield break;
        while (AIManager.Instance.GetDefendersInRadius(this, RoomToGrow).Count > 0) yield return Wait.RealSeconds(RealSecondsBetweenLooks);
        Debugger.Log(LogTag, $"Collider de {Object.Name} restaurado!.");
        m_colliderRestoredAfterWall = true;
        SetBody(NormalRadius, TAGS.LAYER_AGENT);
    }
}
