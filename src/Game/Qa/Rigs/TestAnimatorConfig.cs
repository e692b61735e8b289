namespace Game.Qa;

/// <summary>Has a footballer control a ball that comes from a given angle and height, and then run on with it.</summary>
public sealed class TestAnimatorConfig : Component, ISingle
{
    bool m_applyVelocity;
    Body m_agentRigidbody = null!;

    public Animator AgentAnimator { get; set; } = null!;
    public Animator BallAnimator { get; set; } = null!;
    public float Angle { get; set; }
    public float Height { get; set; }
    public float Velocity { get; set; }

    protected override void Started()
    {
        m_agentRigidbody = AgentAnimator.Object.Get<Body>();
        foreach (var animator in new[] { AgentAnimator, BallAnimator })
        {
            (animator["Angle"], animator["Height"]) = (Angle, Height);
            animator.Fire("BallControl");
        }
    }

    protected override void Frame()
    {
        AgentAnimator["Velocity"] = BallAnimator["Velocity"] = Velocity;
        if (!m_applyVelocity) return;
        CarryBall();
        m_agentRigidbody.Velocity = AgentAnimator.Object.Forward * Velocity;
    }

    public void Move()
    {
        m_applyVelocity = true;
        CarryBall();
    }

    void CarryBall()
    {
        var (holder, agent) = (BallAnimator.Object.Parent!, AgentAnimator.Object);
        (holder.Position, holder.Rotation) = (agent.Position, agent.Rotation);
    }
}
