namespace Game.Match.Flow;

/// <summary>Starts a minigame when a footballer reaches its point: a save against his shot, or a fight for his ball.</summary>
public sealed class MinigameController : Component
{
    public enum MinigameType { None = 0, Goalkeeper = 1, FightRun = 2 }

    public enum MinigameFightType
    {
        /// <summary>Taps must keep a value between two limits.</summary>
        Standard = 0,
        /// <summary>Whoever taps more often wins.</summary>
        TapCount = 1,
    }

    /// <summary>The pace to which time slows before a fight, the pace after it, and the real seconds of the way back.</summary>
    public const float SLOWMO_TIMESCALE_INIT_TARGET = 0.5f, SLOWMO_TIMESCALE_END_TARGET = 1, SLOWMO_END_LERPDURATION = 1;
    public const string LogTag = "COREMINIGAME";

    Template template = null!;

    public MinigameType Minigame { get; set; }
    /// <summary>The footballer to fight with.</summary>
    public SceneObject? Defender { get; set; }
    public MinigameFightType FightVictoryType { get; set; }
    /// <summary>The fight takes the four values below, whoever the footballers are.</summary>
    public bool MinigameTestingMode { get; set; }
    public float AttackerStat { get; set; }
    public float DefenderStat { get; set; }
    public float MinLimit { get; set; }
    public float MaxLimit { get; set; }

    protected override void Created() =>
        template = Template.Find(Minigame == MinigameType.Goalkeeper ? nameof(MinigameGoalkeeper) : "MinigameFight");

    /// <summary>Starts it anew for the footballer who has the ball.</summary>
    public void ExecuteMinigame(Agent agent)
    {
        if (Minigame == MinigameType.Goalkeeper) StartSave(agent);
        else if (Minigame == MinigameType.FightRun) StartFight(agent, Defender!.Get<Agent>());
    }

    void StartSave(Agent shooter) =>
        template.Copy(MatchGamePlay_LS.Instance.Object).Get<MinigameGoalkeeper>().Init(shooter, shooter.CurrentActionPoint!);

    void StartFight(Agent attacker, Agent defender)
    {
        var screen = MinigamesGUI.Instance;
        if (FightVictoryType == MinigameFightType.TapCount)
            screen.Object.Add(template).Add<MinigameFightTapCount>().Init(attacker, defender, this);
        else if (FightVictoryType == MinigameFightType.Standard)
        {
            var fight = screen.Object.Add(template);
            fight.Add<MinigameFightStandard>().Init(attacker, defender, this);
            fight.Find("FightMinigameGUI").Add<SCCoreFightMiniGameStandardGUI>().Init();
            // A fight of balance raises no event when it starts, so its banner is hidden here.
            screen.HideIncomingMinigame();
        }
    }
}
