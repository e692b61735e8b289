namespace Game.Match.Flow;

/// <summary>What must be remembered from one minigame to the next, or for a retry.</summary>
public static class MinigameConfig
{
    static FightMinigameConfig? s_fightConfig;
    static GoalkeeperMinigameConfig? s_goalkeeperMinigameConfig;

    /// <summary>The next race of taps waits for the first tap, and explains itself meanwhile.</summary>
    public static bool FightMinigameNeedsTutorial { get; set; }

    /// <summary>Where the fight of this play first began. There is none before that.</summary>
    public static FightMinigameConfig? GetConfig() => s_fightConfig;
    public static void SetFightConfig(Vector3 attackerPos, Vector3 defenderPos) => s_fightConfig = new(attackerPos, defenderPos);

    public static void ClearConfig()
    {
        s_fightConfig = null;
        SCEvents.Unsubscribe(SCEventTypes.SequenceEnd, ClearConfig);
    }

    /// <summary>The setup of the save that is running, or ran last.</summary>
    public static GoalkeeperMinigameConfig? GetGoalkeeperMinigameConfig() => s_goalkeeperMinigameConfig;

    public static void SetGoalkeeperMinigameConfig(ActionPoint ap, Agent agent, PorteroIA goalkeeper, Camera camera, bool isTutorial) =>
        s_goalkeeperMinigameConfig = new(ap, agent, goalkeeper, camera, isTutorial);

    [OnRestart]
    static void Reset()
    {
        s_fightConfig = null;
        s_goalkeeperMinigameConfig = null;
        FightMinigameNeedsTutorial = false;
    }
}
