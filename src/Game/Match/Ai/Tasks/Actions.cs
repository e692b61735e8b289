namespace Game.Match.Ai;

// The short actions of the footballers' trees. Those that take more than a few lines have files of their own.

/// <summary>Sends him back to the middle of his zone.</summary>
public sealed class CalculateZonePosition : ZVAction
{
    public override TreeStatus Update()
    {
        if (m_agent?.MovementZone.MidPoint is not { } middle) return TreeStatus.Failure;
        m_agent.Move(middle, Ball, m_agent.MaxSpeed, false, false);
        m_agent.EnableIK(false);
        return TreeStatus.Success;
    }
}

/// <summary>A defender who has won the ball clears it towards the other half.</summary>
public sealed class DefenderShoot : ZVAction
{
    const float LookAhead = 30;

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        AIManager.Instance.SequenceBreak = BallController.Instance.BallCatchedByDefender = true;
        Debugger.Log("AGENT", "SequenceBreak y BallCatchedByDefender seteadas.");
        if (m_agent.CurrentAgentStatus == Agent.AgentStatus.SHOOTING) return TreeStatus.Success;
        m_agent.SetForcedLookAtPosition(m_agent.Object.Position + Directions.Back * LookAhead);
        m_agent.Shoot();
        return TreeStatus.Success;
    }
}

/// <summary>Marks the end of the wall in the tree. It does nothing.</summary>
public sealed class EndWall : ZVAction
{
    public override TreeStatus Update() => m_agent is null ? TreeStatus.Failure : TreeStatus.Success;
}

/// <summary>Begins the kick of the action point that he stands in.</summary>
public sealed class ExecuteActionPoint : ZVAction
{
    public override TreeStatus Update()
    {
        if ((m_agent?.CurrentActionPoint ?? m_agent?.ActionPointAtControlStart) is not { } point) return TreeStatus.Failure;
        m_agent!.ExecuteActionPoint(point);
        return TreeStatus.Success;
    }
}

/// <summary>Dribbles on from the control point that he stands in.</summary>
public sealed class ExecuteControlPoint : ZVAction
{
    public override TreeStatus Update()
    {
        if (m_agent?.CurrentControlPoint is not { } point) return TreeStatus.Failure;
        m_agent.ExecuteControlPoint(point);
        return TreeStatus.Success;
    }
}

/// <summary>Waits some game time. An attacker who chases a pass stops waiting as soon as he stands in an action point.</summary>
public sealed class InterruptableWait : ZVAction
{
    public Shared<float> waitTime = new() { Value = 1 };
    float startTime;

    public override void Begin()
    {
        base.Begin();
        startTime = Clock.Game;
    }

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        if (startTime + waitTime.Value < Clock.Game) return TreeStatus.Success;
        var isReady = m_agent == AIManager.Instance.ChasingAttacker && m_agent.IsAttacker
            && BallController.Instance.SwipeMode == SwipeMode.Pass && m_agent.CurrentActionPoint is not null;
        return isReady ? TreeStatus.Success : TreeStatus.Running;
    }
}

/// <summary>Switches variables of the tree on, and all its other switches off.</summary>
public sealed class MultipleSetAction : ZVAction
{
    public List<Shared<bool>> storeResult = [];

    public override TreeStatus Update()
    {
        var on = 0;
        foreach (var variable in Owner.Variables.OfType<Shared<bool>>())
        {
            variable.Value = on < storeResult.Count && storeResult.Exists(wanted => wanted.Name == variable.Name);
            if (variable.Value) on++;
        }
        return TreeStatus.Success;
    }
}

/// <summary>Ends his run into space, whose target he has reached.</summary>
public sealed class NextPointReached : ZVAction
{
    public override TreeStatus Update()
    {
        m_agent?.StopDesmarking();
        return TreeStatus.Success;
    }
}

/// <summary>Makes him stand still.</summary>
public sealed class Stop : ZVAction
{
    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        m_agent.SetSpeed(0);
        return TreeStatus.Success;
    }
}

/// <summary>The defence has cleared the ball: the play is lost.</summary>
public sealed class StopSequence : ZVAction
{
    public override TreeStatus Update()
    {
        BallController.Instance.BallCatchedByDefender = false;
        Debugger.Log("AGENT", "Evento fallo por despeje de defensa llamado.");
        var sequence = SequenceMNG.Instance;
        sequence.SequenceFail(0);
        ReplayMNG.Instance.StopRecordingAll();
        if (sequence.Autoplay) sequence.EndAutoplayFailSequence();
        return TreeStatus.Success;
    }
}

/// <summary>Waits until he has brought the ball under control.</summary>
public sealed class WaitForEndOfControl : ZVAction
{
    public override TreeStatus Update() => m_agent is { IsControlling: true } ? TreeStatus.Running : TreeStatus.Success;
}

/// <summary>Waits until his kick is over.</summary>
public sealed class WaitForShoot : ZVAction
{
    public override TreeStatus Update() => m_agent is { Shooting: true } ? TreeStatus.Running : TreeStatus.Success;
}

/// <summary>Watches the ball until the wall must jump.</summary>
public sealed class Wall : ZVAction
{
    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        if (m_agent.WallShooting)
        {
            m_agent.WallJump();
            return TreeStatus.Success;
        }
        m_agent.SetForcedLookAtPosition(BallController.Instance.CurrentBallPosition());
        return TreeStatus.Running;
    }
}
