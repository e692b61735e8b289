using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>
/// Follows his run to the ball beat by beat, until he is done with this ball. How each kind of run goes, and ends, is in Ai/Runs.
/// </summary>
public sealed class OnInterceptTargetReached : ZVConditional
{
    BallPostBounce? m_ballPostBounce;
    CInterceptCalculator2d m_calculator2D = new();
    bool m_savedNextPointSet, m_makingAPlayModeSet;

    static AIManager Team => AIManager.Instance;

    public override void Begin()
    {
        base.Begin();
        m_calculator2D = new();
        m_ballPostBounce = BallController.Instance.GetPostBounceInstance();
        if (m_ballPostBounce is not null) m_ballPostBounce.OnPointsCachedCallback += OnPostPathEndPointsCached;
    }

    public override void End() => m_savedNextPointSet = m_makingAPlayModeSet = false;

    public override TreeStatus Update()
    {
        if (m_agent is null) return TreeStatus.Failure;
        // Both who go for the ball must have told their points first.
        if (!Team.InterceptPostProcessed) return TreeStatus.Running;
        if (m_agent.IsAttacker) TakeTeamsPoint();
        if (!m_savedNextPointSet)
        {
            m_agent.SavedNextPoint = Team.ActionManager.FindClosestPoint(m_agent.TargetPosition);
            m_savedNextPointSet = true;
        }
        if (!Run(m_agent)) return TreeStatus.Running;
        m_agent.IsLongPass = false;
        m_agent.Init();
        return TreeStatus.Success;
    }

    /// <summary>Returns whether he is done with this ball, one way or another.</summary>
    bool Run(Agent agent)
    {
        if (Team.ForcedChosenOne is { } forced && forced.AgentType != agent.AgentType && YieldingRun.Follow(agent, forced) is { } isDone)
            return isDone;
        var turn = agent.Object.Forward.AngleTo(agent.SavedNextPoint.ClosestPointOnBounds - agent.Object.Position);
        return agent.CurrentInterceptionMode switch
        {
            Agent.InterceptionMode.CHASING_INTERCEPTION_KICK => FirstTimeRun.Follow(agent),
            Agent.InterceptionMode.CHASING_NORMAL => ControlRun.Follow(agent, turn),
            Agent.InterceptionMode.CHASING_BALL => LooseBallRun.Follow(agent, m_calculator2D, turn),
            _ => false,
        };
    }

    void TakeTeamsPoint()
    {
        if (Team.AttackerNeedChanges)
        {
            Debugger.Log("AGENT", "Agente atacante actualiza su punto de intercepción.");
            Debugger.Log("AI", "Agente atacante actualiza su punto de intercepción.");
            OnPostProcessPointChanged(Team.GetNewAttackerCandidatePoint());
        }
        Team.ResetInterceptPostProcess();
    }

    public void OnPostProcessPointChanged(BallPoint selectedPoint)
    {
        var agent = m_agent!;
        agent.StoreInterceptPoint(selectedPoint);
        agent.Approach.MoveToBallPoint(
            selectedPoint.XZPoint, selectedPoint.XZPoint, selectedPoint.SpeedToReach, agent.Approach.WatchesBall(selectedPoint.XZPoint));
        agent.SetDebugPoint(selectedPoint.Point);
        agent.CurrentInterceptionMode = Agent.InterceptionMode.CHASING_NORMAL;
        agent.LastExecutedActionPoint = null;
        agent.LastExecutedControlPoint = null;
    }

    /// <summary>The ball's run after its flight is known now. It tells how high the ball will be where he meets it.</summary>
    public void OnPostPathEndPointsCached(Vector3[] cachedPoints)
    {
        Debugger.Log("BALL", "OnPostPathEndPointsCached");
        if (m_ballPostBounce is not null) m_ballPostBounce.OnPointsCachedCallback -= OnPostPathEndPointsCached;
        if (m_agent is not { ChasingBall: false, StoredInterceptPoint: { } stored } agent || cachedPoints.Length == 0) return;
        var nearest = stored.Type == PointType.POST_PATH_END
            ? cachedPoints.MinBy(point => Vector3.DistanceSquared(point, stored.Point))
            : cachedPoints[0];
        Debugger.Log("BALL", $"Seleccionamos punto {nearest} para setear altura de {stored.Point}");
        agent.StoreInterceptPoint(stored with { Point = stored.Point with { Y = nearest.Y } });
    }

    /// <summary>A defender who runs to the same point as the attacker goes for another one, to be in the way.</summary>
    public void CheckOtherChaserPoint()
    {
        if (m_agent is not { IsDefender: true } agent || Team.TheChosenOne is null || agent.AmITheChosenOne() || m_makingAPlayModeSet)
            return;
        if (Team.AttackerInterceptPoint?.Index is not { } index || index != Team.DefenderInterceptPoint?.Index) return;
        foreach (var point in Team.DefenderProcessedPoints)
        {
            if (point.SpeedToReach <= agent.MaxSpeed) continue;
            Debugger.Log("AGENT", $"Defensor va ahora a un nuevo punto al cual no podrá controlar -> {point}");
            agent.StoreInterceptPoint(point with { SpeedToReach = agent.MaxSpeed });
            agent.Move(point.XZPoint, BallController.Instance.Ball.Object, agent.MaxSpeed, true, false);
            m_makingAPlayModeSet = true;
            return;
        }
    }
}
