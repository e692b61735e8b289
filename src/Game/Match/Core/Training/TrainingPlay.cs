namespace Game.Match.Core;

/// <summary>The training drill that runs now. It is told what the ball hits.</summary>
public partial class TrainingPlay : Component, ISingle
{
    public virtual void OnTarget() { }
    public virtual void OnRing() { }
    public virtual void OnGoal() { }
    public virtual void OnOut() { }
}
