namespace Game.Match.Ai;

/// <summary>
/// The base of the hooks that the footballers' animation machine names. They tell a footballer what his animation has done.
/// </summary>
public abstract class AgentHook : StateHook
{
    protected Agent? Agent => AboveOrNone<Agent>();

    /// <summary>The game moves him again, and the run that follows begins at the pace that he really has.</summary>
    protected void EndRootMotion()
    {
        Animator.RootMotion = false;
        if (Agent is { } agent) Animator[SCValues.ANIM_VELOCITY] = agent.CurrentSpeed;
    }

    /// <summary>A curve of the clip steps up once at each event. Answers whether that was now.</summary>
    protected static bool Rises(float now, ref float before, bool strictly = false)
    {
        var rises = strictly ? now > 0 && before < 0 : now >= 0 && before <= 0;
        before = now;
        return rises;
    }
}
