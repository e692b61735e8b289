namespace Game.Match.Ai;

/// <summary>The duel that a play can have on the way to a control point.</summary>
public sealed partial class Agent
{
    /// <summary>Metres between two who run shoulder to shoulder.</summary>
    internal const float ShoulderToShoulder = 0.56f;
    /// <summary>Metres. The defender meets him a little before the point, and is slim enough to come that close.</summary>
    const float BeforePoint = 0.3f, FightersRadius = 0.05f;
    const float RunOnAfterFight = 10, LostBallPush = 2;

    bool m_minigameFailed;

    /// <summary>A play that begins with the run to a duel sends both fighters off.</summary>
    public void CheckAndPreStartFightMinigame()
    {
        var point = SavedNextPoint.ControlPoint;
        if (point?.Minigame is not { Minigame: MinigameController.MinigameType.FightRun } minigame) return;
        if (minigame.Defender?.Get<Agent>() is not { } defender) return;
        var meeting = SavedNextPoint.ClosestPointOnBounds;
        defender.IsInMinigameMode = true;
        defender.capsule.Radius = FightersRadius;
        defender.SetRotationDirectly(meeting);
        MinigameSpeed = defender.MinigameSpeed = Math.Min(MaxSpeed, defender.MaxSpeed);
        var seconds = Vector3.Distance(Position, meeting) / MaxSpeed;
        var side = Position.X < defender.Position.X ? ShoulderToShoulder : -ShoulderToShoulder;
        var place = meeting + Object.Right * side - Object.Forward * BeforePoint;
        defender.Move(place, place, Vector3.Distance(defender.Position, place) / seconds, true, false);
        SCEvents.Notify(SCEventTypes.MinigamePreStart);
        var duration = Vector3.Distance(Position, EntryOf(point.Action) ?? meeting) / MaxSpeed;
        ZVCamera.Instance.FightMinigameMode(duration, seconds, MinigameConfig.FightMinigameNeedsTutorial);
    }

    /// <summary>The attacker has won.</summary>
    public void OnFightMinigameSuccess()
    {
        if (IsDefender) ForceStandTackle();
    }

    /// <summary>The attacker has lost: he pushed the defender over, or the defender took the ball.</summary>
    public void OnFightMinigameFailed(bool hit)
    {
        if (IsDefender) WinFight(hit);
        else LoseFight(hit);
    }

    void WinFight(bool hit)
    {
        if (!hit)
        {
            MinigameTackle();
            return;
        }
        StopAgent();
        // He falls beside the attacker, not into him, and does not turn to the ball on the ground.
        if (AgentToFight is { } attacker) Object.Rotation = attacker.Object.Rotation;
        LockRotation = true;
        Animator.Fire(SCValues.ANIM_FALL);
    }

    void LoseFight(bool hit)
    {
        if (hit)
        {
            StopAgent();
            Animator.Fire(SCValues.ANIM_PUSH);
        }
        else
        {
            Animator.Fire(SCValues.ANIM_JUMP_TACKLE);
            BallController.Instance.StopAnimationMode();
            BallController.Instance.AddImpulse(Object.Forward * LostBallPush);
            var ahead = Position + Object.Forward * RunOnAfterFight;
            Move(ahead, ahead, MaxSpeed, false, false);
        }
        SCEvents.Notify(SCEventTypes.BallLost);
        SequenceMNG.Instance.SequenceFail(SecondsUntilFail);
        m_minigameFailed = true;
    }
}
