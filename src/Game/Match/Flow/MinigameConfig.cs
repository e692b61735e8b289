namespace Game.Match.Flow;

/// <summary>What the minigames need to know before they start.</summary>
public static partial class MinigameConfig
{
    public static bool FightMinigameNeedsTutorial { get; set; }

    [OnRestart]
    static void Reset() => FightMinigameNeedsTutorial = false;
}
