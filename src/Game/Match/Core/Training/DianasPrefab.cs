namespace Game.Match.Core;

/// <summary>A target board of the training drills.</summary>
public partial class DianasPrefab : Component
{
    /// <summary>It was hit.</summary>
    [StandIn]
    public void PlayAnimation() { }
}
