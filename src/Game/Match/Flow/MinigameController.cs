namespace Game.Match.Flow;

/// <summary>Marks an action or control point at which a minigame starts.</summary>
public partial class MinigameController : Component
{
    public enum MinigameType { None, Goalkeeper, FightRun }
    public enum MinigameFightType { Standard, TapCount }

    public MinigameType Minigame { get; set; }
    /// <summary>The footballer to fight with.</summary>
    public SceneObject? Defender { get; set; }
    public MinigameFightType FightVictoryType { get; set; }
    public bool MinigameTestingMode { get; set; }
    public float AttackerStat { get; set; }
    public float DefenderStat { get; set; }
    public float MinLimit { get; set; }
    public float MaxLimit { get; set; }

    /// <summary>Starts it for the footballer who has the ball.</summary>
    public void ExecuteMinigame(Agent agent) { }
}
