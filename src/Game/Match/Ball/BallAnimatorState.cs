namespace Game.Match.Ball;

/// <summary>Puts the ball's own animation back to rest when a play is rewound.</summary>
public sealed class BallAnimatorState : Component
{
    Animator m_animator = null!;

    protected override void Started()
    {
        m_animator = Get<Animator>();
        if (ReplayMNG.InstanceOrNone is { } replay) replay.OnRestoreStateAllCallback += Rest;
    }

    void Rest() => m_animator.Play("Idle");
}
