namespace Game.Match.Ai;

/// <summary>One thing that a footballer can do. It lives as long as he does, so its signal handlers drop out with him.</summary>
abstract class AgentAbility(Agent agent) : IDestroyable
{
    protected const string LogTag = Agent.LogTag;
    /// <summary>Real seconds for which an offside or a lost duel is shown before the play fails.</summary>
    protected const float SecondsUntilFail = 2;

    public bool IsDestroyed => agent.IsDestroyed;

    protected Agent Agent => agent;
    protected SceneObject Object => agent.Object;
    protected Animator Animator => agent.Animator;
    protected Vector3 Position { get => Object.Position; set => Object.Position = value; }

    protected static bool IsReplayPlaying => ReplayMNG.InstanceOrNone is { Playing: true };

    /// <summary>Where he would enter the box of an action point.</summary>
    protected Vector3? EntryOf(ActionPoint? point) => point?.Get<BoxCollider>().Bounds.ClosestPoint(Position);
}
