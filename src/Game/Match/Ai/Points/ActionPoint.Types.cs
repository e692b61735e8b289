namespace Game.Match.Ai;

public sealed partial class ActionPoint
{
    /// <summary>The kind of kick. FREEKICK and all after it are set pieces.</summary>
    public enum ShotType { DEFAULT = 0, CROSSING_PASS = 1, FREEKICK = 2, FREEKICK_PASS = 3, CORNER = 4, PENALTY = 5, TRAINING_SPECIAL = 6 }

    public enum ShootingLeg { DEFAULT = 0, RIGHT = 1, LEFT = 2 }

    /// <summary>Who marks whom. A defender without somebody to mark is free.</summary>
    public readonly record struct AgentMarking(Agent MarkingAgent, Agent? MarkedAgent);
}
