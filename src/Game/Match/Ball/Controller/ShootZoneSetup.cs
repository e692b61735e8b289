namespace Game.Match.Ball;

/// <summary>Fits the shoot zone, in which a swipe may end, to what the shooter's action point allows.</summary>
sealed class ShootZoneSetup(BallController ball)
{
    /// <summary>Metres.</summary>
    const float ShortestGoalDistance = 0.5f, UsualZoneLength = 30, ShortestPass = 3;
    const float ZoneLengthFactor = 1.5f;
    /// <summary>The share of the way to the goal at which a shot's zone begins.</summary>
    const float LeastShareBeforeZone = 0.33f, UsualShareBeforeZone = 0.66f;

    public void ConfigureShootZone(bool fromRewind)
    {
        if (ball.ShootingAgent.OrNone() is { IsDefender: true }) return;
        var actionPoint = ball.ActionPointOfShooter;
        if (actionPoint is null)
            Debugger.LogError("BALL", "ConfigureShootZone: No hay action point asignado para configurar la zona de disparo");

        if (!ball.AllowPass)
        {
            OpenForShot(actionPoint);
            return;
        }
        if (!ball.AllowShoot && !IsTeamMateInView(actionPoint))
        {
            // Nobody is in sight to pass to: view and zone turn towards the nearest team-mate.
            if (!fromRewind) ZVCamera.Instance.CorrectYaw();
            OpenForPass(actionPoint);
            ball.ShootZone.TurnBy(ZVCamera.Instance.CorrectedYaw / 2);
        }
        else
        {
            if (actionPoint is { ApplyMaxDistance: true } && ball.ShootingAgent.OrNone() is { } shooter) LimitReach(actionPoint, shooter);
            OpenForPass(actionPoint);
        }
        if (!ball.AllowShoot) ReachSomebody();
    }

    /// <summary>The last pass may have come to another man than the play meant. If the zone then holds nobody, it turns to the nearest.</summary>
    void ReachSomebody()
    {
        var zone = ball.ShootZone;
        var mates = AIManager.Instance.AttackAgents.Where(mate => mate.Exists()).Select(mate => mate.Object.Position)
            .Where(mate => Vector3.Distance(mate, ball.Object.Position) > ShortestPass).ToList();
        if (mates.Count > 0 && !mates.Exists(mate => zone.FaultOf(mate) is null))
            zone.ReachFor(mates.MinBy(mate => MathF.Abs(zone.DegreesAside(mate))));
    }

    void OpenForPass(ActionPoint? actionPoint) => ball.ShootZone.Init(ball.Object, actionPoint, VuruduCore.ShowShootZone, useLow: true,
        ball.MaxLowPassDistance, ball.MinShootZoneDistance, ball.MaxShootZoneDistance, ball.ShootZoneAngle);

    /// <summary>The zone begins two thirds of the way to the goal, and the nearer the goal is, the wider it opens.</summary>
    void OpenForShot(ActionPoint? actionPoint)
    {
        var distance = Vector3.Distance(ball.Object.Position, AIManager.Instance.GoalCenterReference.Position);
        ball.MinShootZoneDistance = distance * ShareOfWayBeforeZone(distance);
        ball.MaxShootZoneDistance = Math.Max(ZoneLengthFactor * distance, UsualZoneLength);
        var angle = ball.ShootZoneAngle * KMath.Remap(Math.Clamp(distance, ShortestGoalDistance, 10), 1, 10, 2, 0.66f);
        ball.ShootZone.Init(ball.Object, actionPoint, show: !VuruduCore.IsTutorialMatch, useLow: false,
            lowDist: 0, ball.MinShootZoneDistance, ball.MaxShootZoneDistance, angle);
    }

    static float ShareOfWayBeforeZone(float distance)
    {
        if (distance <= ShortestGoalDistance) return LeastShareBeforeZone;
        return KMath.Remap(distance, ShortestGoalDistance, Math.Min(distance, UsualZoneLength), LeastShareBeforeZone, UsualShareBeforeZone);
    }

    bool IsTeamMateInView(ActionPoint? actionPoint)
    {
        var from = ball.Object.Position;
        var forward = actionPoint is null ? ball.Object.Forward : Vector3.Normalize(actionPoint.CameraLookAtPosition - from);
        return ZVCamera.Instance.IsThereAnyAttackAgent(from, forward, actionPoint);
    }

    void LimitReach(ActionPoint actionPoint, Agent shooter)
    {
        var from = actionPoint.Object.Position;
        var end = from + Vector3.Normalize(actionPoint.PlayerLookAt.Position - from) * actionPoint.MaxDistance;
        ball.MaxShootZoneDistance = Vector3.Distance(shooter.Object.Position, end);
    }
}
