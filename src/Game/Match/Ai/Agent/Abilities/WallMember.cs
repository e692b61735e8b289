namespace Game.Match.Ai;

/// <summary>A defender in the wall at a free kick: he is slim and solid for the ball, jumps, and then gets his usual body back.</summary>
sealed class WallMember(Agent agent) : AgentAbility(agent)
{
    // Radius of his body in metres: as usual, in a wall, in a wall after a rewind, and beside the others after the jump
    const float NormalRadius = 0.5f, WallRadius = 0.2f, RestoredWallRadius = 0.25f, LandedRadius = 0.31f;
    /// <summary>Metres. With another defender this near he stays slim after the jump.</summary>
    const float RoomToGrow = 1;
    const float LatestJumpSeconds = 0.5f, JumpSeconds = 1, SecondsAfterJump = 1, RealSecondsBetweenLooks = 0.2f;

    bool m_colliderRestoredAfterWall;

    /// <summary>The ball bounces off the wall, except in an automatic play, whose shot must arrive.</summary>
    public void Join()
    {
        Agent.CurrentAgentStatus = Agent.AgentStatus.WALL;
        SetBody(WallRadius, SequenceMNG.Instance.Autoplay ? Object.Layer : TAGS.LAYER_INTERACT_BALL);
    }

    public void TakePosture()
    {
        Animator[SCValues.ANIM_WALL_VARIATION] = Dice.Whole(0, 2);
        Animator[SCValues.ANIM_MIRROR] = Dice.Whole(0, 2);
        Animator.Fire(SCValues.ANIM_WALL);
    }

    public void JumpAndLeave()
    {
        Agent.WallShooting = Agent.Wall = false;
        Agent.Run(Jump());
    }

    /// <summary>After a rewind he has the body that goes with being in the wall or not.</summary>
    public void RestoreBody()
    {
        if (Agent.Wall) SetBody(RestoredWallRadius, TAGS.LAYER_INTERACT_BALL);
        else
        {
            Agent.WallShooting = false;
            SetBody(NormalRadius, TAGS.LAYER_AGENT);
        }
    }

    IEnumerator<Wait> Jump()
    {
        yield return Wait.GameSeconds(Dice.Between(0, LatestJumpSeconds));
        Animator.Fire(SCValues.ANIM_JUMP);
        yield return Wait.GameSeconds(JumpSeconds);
        Agent.Capsule.Radius = LandedRadius;
        yield return Wait.GameSeconds(SecondsAfterJump);
        m_colliderRestoredAfterWall = false;
        Agent.Run(ActiveCollider());
    }

    /// <summary>He grows to his full width again as soon as that pushes nobody aside.</summary>
    IEnumerator<Wait> ActiveCollider()
    {
        if (m_colliderRestoredAfterWall) yield break;
        while (AIManager.Instance.GetDefendersInRadius(Agent, RoomToGrow).Count > 0) yield return Wait.RealSeconds(RealSecondsBetweenLooks);
        Debugger.Log(LogTag, $"Collider de {Object.Name} restaurado!.");
        m_colliderRestoredAfterWall = true;
        SetBody(NormalRadius, TAGS.LAYER_AGENT);
    }

    void SetBody(float radius, string layer)
    {
        Agent.Capsule.Radius = radius;
        Object.Layer = layer;
    }
}
