namespace Game.Match.Ai;

/// <summary>Something that a footballer does because his tree says so.</summary>
public abstract class ZVAction : ActionTask
{
    protected Agent? m_agent;
    protected Animator m_animator = null!;

    public override void Begin()
    {
        m_agent = GetOrNone<Agent>();
        if (m_agent is not null) m_animator = m_agent.Animator;
    }

    /// <summary>The ball's object, for a footballer to keep his eyes on.</summary>
    protected static SceneObject Ball => BallController.Instance.Ball.Object;
}

/// <summary>Something that a footballer's tree asks.</summary>
public abstract class ZVConditional : ConditionTask
{
    protected Agent? m_agent;

    public override void Begin() => m_agent = GetOrNone<Agent>();

    protected static TreeStatus Holds(bool condition) => condition ? TreeStatus.Success : TreeStatus.Failure;
}
