namespace Engine.Animation;

/// <summary>Game code that accompanies a state or a group of a machine, which names its class. Each animator has its own.</summary>
public abstract class StateHook
{
    public Animator Animator { get; internal set; } = null!;

    /// <summary>A component of the animated object, or of one above it.</summary>
    protected T? AboveOrNone<T>() where T : class => Animator.Object.AboveOrNone<T>();

    public virtual void Enter() { }
    /// <summary>On each step of the animator in the state, after its curves were read.</summary>
    public virtual void Update() { }
    public virtual void Leave() { }
}
