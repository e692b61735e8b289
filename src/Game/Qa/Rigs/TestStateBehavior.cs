namespace Game.Qa;

/// <summary>For a state that controls the ball: the clip moves the footballer from the touch on, and the rig after the state.</summary>
public sealed class TestStateBehavior : AgentHook
{
    float m_lastControlEventValue = -1;

    public override void Update()
    {
        if (!Rises(Animator["ControlEvent"], ref m_lastControlEventValue)) return;
        Animator.RootMotion = true;
        Log.Write("QA", $"OnStateUpdate currentAnimTime {Animator.SecondsInState()}");
    }

    public override void Leave()
    {
        Animator.RootMotion = false;
        TestAnimatorConfig.Instance.Move();
    }
}
