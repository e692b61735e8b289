namespace Game.Match.Core;

/// <summary>
/// Asks for one play: what happens in it, who plays in which kit, and how hard it is. Begin with an empty one and set what matters.
/// </summary>
public record struct SCSequenceConfig
{
    public SCSequenceType sequenceType;
    /// <summary>The play's description. Without one the scenes are made ready and no play begins.</summary>
    public string sequenceJson { readonly get => field ?? ""; set; }
    public SCTypes.SequenceType playSequenceType;
    /// <summary>Real seconds for which a retry is offered after a failure.</summary>
    public float maxReplayTime;

    public int PlayerTeamPower, EnemyTeamPower;
    public SCPlayerSkills PlayerSkills;

    public SCTypes.TipoEquipacion friendClothesType;
    public SKColorF friendShirtColor1, friendShirtColor2, friendPantsColor;
    public SCTypes.TipoEquipacion enemyClothesType;
    public SKColorF enemyShirtColor1, enemyShirtColor2, enemyPantsColor;
    public SKColorF goalKeeperColor;
    public int friendShield, enemyShield;
    /// <summary>The two crests are drawn by lot, with their numbers as seeds.</summary>
    public bool randomShields;

    /// <summary>The teams' ids, which choose the footballers' looks and the order of their shirt numbers.</summary>
    public int PlayerTeamAspectId, EnemyTeamAspectId;
    /// <summary>Look of the user's footballer. It belongs to the career.</summary>
    public AgentStyleAndColor? PlayerAgentAspect;

    /// <summary>Goal replays and retries are on.</summary>
    public bool ReplayEnabled;
    /// <summary>Time stops for the swipe.</summary>
    public bool useTimeStop;
    public SCSequenceDifficulty DifficultyMode;
    public bool skipGoalReplay, skipCelebration, drawShootZone;
    /// <summary>A tap does not end the goal replay.</summary>
    public bool unskippableGoalReplay;
    public bool skipSlowmo;

    /// <summary>Shirt names and numbers of both teams. The lists are shared, so they must not be changed.</summary>
    public IReadOnlyList<string> PlayerTeamNames { readonly get => field ?? []; set; }
    public IReadOnlyList<string> OpponentTeamNames { readonly get => field ?? []; set; }
    public IReadOnlyList<int> PlayerTeamNumbers { readonly get => field ?? []; set; }
    public IReadOnlyList<int> OpponentTeamNumbers { readonly get => field ?? []; set; }

    public void SetShields(int allyShield, int enemyShield, bool useAsRandomSeed)
    {
        friendShield = allyShield;
        this.enemyShield = enemyShield;
        randomShields = useAsRandomSeed;
    }
}
