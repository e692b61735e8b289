namespace Game.Match.Core;

/// <summary>Sets up the play that is on the pitch, says how it is meant, and hands over its result when it ends.</summary>
public sealed class SequenceMNG : Component, ISingle
{
    readonly PlayObjects objects;
    readonly PlayEnding ending;
    string m_lastLoadedSequence = "";

    /// <summary>A field, so that each part of it can be written by whoever sees it happen.</summary>
    public SCSequenceResult SequenceResultData;

    public SequenceMNG()
    {
        objects = new(this);
        ending = new(this);
    }

    public Template AgentPrefab { get; set; } = null!;
    public Template ActionPointPrefab { get; set; } = null!;
    public Template ControlPointPrefab { get; set; } = null!;
    public Template DesmarkPointPrefab { get; set; } = null!;
    /// <summary>The gear of drills. Each template is named after its type.</summary>
    public List<Template> TrainingPrefabs { get; set; } = [];

    /// <summary>Who has the ball when the play begins.</summary>
    public SceneObject? StartAgent { get; set; }
    /// <summary>The user's footballer.</summary>
    public SceneObject? PlayerAgent { get; set; }
    public SCTypes.SequenceType SequenceType { get; set; }
    /// <summary>How hard the play itself is, as its author sees it.</summary>
    public int SequenceDifficulty { get; private set; }
    /// <summary>How hard the match makes it. The match lowers it between retries.</summary>
    public SCSequenceDifficulty SequenceDifficultyMode { get; set; } = SCSequenceDifficulty.NORMAL;
    public bool UseGoalKeeper { get; set; } = true;
    /// <summary>The play runs without the user.</summary>
    public bool Autoplay { get; set; }
    /// <summary>An automatic play that is meant to end in a goal.</summary>
    public bool GoalCinematic { get; set; }
    public bool AutoplaySkipEnabled { get; set; }

    public static string LastLoadedSequenceName { get; set; } = "";

    public IReadOnlyList<SceneObject> AttackAgents => objects.AttackAgents;
    public IReadOnlyList<SceneObject> DefenseAgents => objects.DefenseAgents;
    /// <summary>The user's team, which defends in an automatic play and attacks in all others.</summary>
    public IReadOnlyList<SceneObject> OwnAgents => Autoplay ? DefenseAgents : AttackAgents;
    public IReadOnlyList<SceneObject> RivalAgents => Autoplay ? AttackAgents : DefenseAgents;
    public IReadOnlyList<SceneObject> ActionPoints => objects.ActionPoints;
    public IReadOnlyList<SceneObject> DesmarkPoints => objects.DesmarkPoints;

    /// <summary>Also found before the first play, when the team AI does not know him yet.</summary>
    public static PorteroIA Goalkeeper => AIManager.Instance.EnemyGoalkeeper.OrNone() ?? Scenes.Root.All<PorteroIA>().First();

    public bool IsPlayerStartingAgent() => StartAgent == PlayerAgent;

    /// <summary>Ids are unique in a play. Should one be used twice, an attacker comes first.</summary>
    public SceneObject? GetAgentById(int id) => AttackAgents.Concat(DefenseAgents).FirstOrDefault(agent => agent.Get<Agent>().Id == id);
    public SceneObject? GetDesmarkPointById(int id) => DesmarkPoints.FirstOrDefault(point => point.Get<DesmarkPoint>().Id == id);

    public SceneObject? GetAgentByNameAndType(string name, SCTypes.AgentType type) =>
        AttackAgents.Concat(DefenseAgents).FirstOrDefault(agent => agent.Name == name && agent.Get<Agent>().AgentType == type);

    public SceneObject? GetTrainingFlagById(int id) => objects.GetTrainingFlagById(id);
    public SceneObject GetAttackTeam() => objects.GetAttackTeam();
    public SceneObject GetDefenseTeam() => objects.GetDefenseTeam();

    // ---- building a play ----

    public void New() => objects.New();
    public void ClearSequence() => objects.Clear();

    /// <summary>Fails when anything in the description cannot be read. The play must then be given up as a whole.</summary>
    public void LoadJsonData(string json)
    {
        var play = PlayDescription.Parse(json);
        SequenceDifficulty = PlayDescription.GetDifficulty(play);
        objects.Build(play);
        m_lastLoadedSequence = json;
    }

    /// <summary>Dresses the footballers and tells everyone that takes part how this play is meant.</summary>
    public void PostLoadSetup(SCSequenceConfig config)
    {
        Dress(config);
        SequenceDifficultyMode = config.DifficultyMode;
        AIManager.Instance.ConfigureAgentsStats(config.PlayerTeamPower, config.EnemyTeamPower, config.PlayerSkills);
        if (UseGoalKeeper || VuruduCore.IsSCEditorLauncher) Goalkeeper.EnableGoalkeeper();
        else Goalkeeper.DisableGoalkeeper();
        BallController.Instance.OnSequenceLoaded();
        AIManager.Instance.Init();
        var starting = (StartAgent ?? throw new ContentException("nobody in \"attack\" has \"start\"")).Get<Agent>();
        starting.SetAsStartAgent();
        PrepareReplay(config);
        ending.Watch();
        if (Autoplay) ZVCamera.Instance.AutoplayMode();
        else ZVCamera.Instance.InitSetup(StartAgent, starting, true);
        SequenceResultData = default;
    }

    static void Dress(SCSequenceConfig config)
    {
        var kits = MaterialConfigurer.Instance;
        kits.ConfigureAllyMaterials(config.friendShirtColor1, config.friendShirtColor2, config.friendPantsColor, config.friendClothesType);
        kits.ConfigureEnemyMaterials(config.enemyShirtColor1, config.enemyShirtColor2, config.enemyPantsColor, config.enemyClothesType);
        kits.ConfigureGoalkeeperMaterials(config.goalKeeperColor);
        kits.RenderNamesAndNumbers(config.PlayerTeamNames, config.PlayerTeamNumbers, config.OpponentTeamNames, config.OpponentTeamNumbers,
            config.PlayerTeamAspectId, config.EnemyTeamAspectId);
        kits.SetAgentNameAndNumbers();
        kits.ConfigureAllyShields(config.friendShield, config.randomShields);
        kits.ConfigureEnemyShields(config.enemyShield, config.randomShields);
        MatchAvatarAspectConfigMNG.Instance.SetAgentsAspect(config.PlayerTeamAspectId, config.EnemyTeamAspectId, config.PlayerAgentAspect);
    }

    static void PrepareReplay(SCSequenceConfig config)
    {
        var replay = ReplayMNG.Instance;
        replay.MaxReplayTime = config.maxReplayTime;
        if (config.ReplayEnabled) replay.EnableReplay();
        else replay.DisableReplay();
        replay.OnSequenceLoaded();
    }

    /// <summary>Gives up a play that could not be built. Whoever launched it hears of an empty result.</summary>
    public void Abandon()
    {
        New();
        SequenceResultData = default;
        EndSequence(ignoreCallback: false);
    }

    // ---- its end ----

    /// <summary>Set by whoever launches a play. It stays until the next launch.</summary>
    public static SequenceCallBack? SequenceEndCallback { get; set; }

    /// <summary>The last listener would otherwise hear the end of a play in the next run, and leave a match that is not his.</summary>
    [OnRestart]
    static void ForgetListener() => SequenceEndCallback = null;

    public bool FailInProgress { get => ending.FailInProgress; set => ending.FailInProgress = value; }
    public bool CanBeSkipped => ending.CanBeSkipped;
    public void SequenceFail(float delay) => ending.Fail(delay);
    public void ReplayOK() => ending.OnRetry();

    /// <summary>Fades out an automatic play that failed. It does not end it.</summary>
    public void EndAutoplayFailSequence() => ZVCamera.Instance.FadeOut(SCPublicParams.Instance.FADE_OUT_TIME, 0);

    /// <summary>Ends the play and hands over its result.</summary>
    public void EndSequence(bool ignoreCallback)
    {
        Debugger.Log("MATCH", "EndSequence");
        ending.Stop();
        SCEvents.Notify(SCEventTypes.SequenceEnd);
        if (!ignoreCallback) SequenceEndCallback?.Invoke(SequenceResultData);
    }

    // ---- for authors' tools ----

    public string GetJson() => objects.GetJson();

    /// <summary>Puts a play on the pitch to be looked at. It does not begin.</summary>
    public void LoadJSONSequence(string json)
    {
        if (json == "")
        {
            Log.Write("MATCH", "LoadJSONSequence FAILED, json is empty or null", LogLevel.Error);
            return;
        }
        ZVCamera.Instance.Initialized = false;
        New();
        LoadJsonData(json);
        MaterialConfigurer.Instance.SetAgentBoots();
    }

    /// <summary>Puts a play from a file of the content on the pitch, to be looked at.</summary>
    public void LoadSequence(string path)
    {
        if (File.Exists(Content.PathOf(path))) LoadJSONSequence(File.ReadAllText(Content.PathOf(path)));
        else Log.Write("MATCH", $"No se encuentra {path}", LogLevel.Error);
    }

    public void LoadLastLoadedSequence()
    {
        New();
        if (m_lastLoadedSequence != "") LoadJsonData(m_lastLoadedSequence);
    }
}
