namespace Game.Match.Flow;

/// <summary>Whose play a chance is, and whether the plan counts on a goal from it.</summary>
public enum MatchChanceTypes { PlayerGoal, PlayerNoGoal, AutoplayGoal, AutoplayNoGoal, GoalkeeperChance, Null }
