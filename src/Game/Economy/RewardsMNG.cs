namespace Game.Economy;

/// <summary>The free box and the box for goals, each with its timer.</summary>
[StandIn]
public sealed class RewardsMNG : Component, ISingle
{
    public int GoalCounter { get; private set; }
    public int GoalsToOpen { get; set; } = 6;
    public void AddGoals(int goals) => GoalCounter += goals;
}
