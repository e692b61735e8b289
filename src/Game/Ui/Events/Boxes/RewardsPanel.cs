namespace Game.Ui.Events;

/// <summary>Plays the opening of a box.</summary>
[StandIn]
public sealed class RewardsPanel : Component
{
    public static Signal OnBoxPanelFinishedCallback = new();
}
