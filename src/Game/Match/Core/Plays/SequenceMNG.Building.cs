using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Builds a play from its description. The order matters: each record may name what was built before it.</summary>
public sealed partial class SequenceMNG
{
    string m_lastLoadedSequence = "";

    /// <summary>Fails when anything in the description cannot be read. The play must then be given up as a whole.</summary>
    public void LoadJsonData(string json)
    {
        var play = Parse(json);
        SequenceDifficulty = GetDifficulty(play);
        foreach (var record in Needed(play, "attack")) AddAgent(SCTypes.AgentType.Atacante, record);
        foreach (var record in Needed(play, "defense")) AddAgent(SCTypes.AgentType.Defensa, record);
        foreach (var record in play.Records("desmarkPoints")) AddDesmarkPoint(record);
        foreach (var record in Needed(play, "actionPoints")) AddActionPoint(record);
        foreach (var record in Needed(play, "controlPoints")) AddControlPoint(record);
        PlaceGoalkeeper(play);
        PlaceBall(play.Says("ballPosition") ? play.Vector("ballPosition") : Vector3.Zero);
        foreach (var record in play.Records("trainingElements")) AddTrainingElement(record);
        m_lastLoadedSequence = json;
    }

    public static JsonObject Parse(string json)
    {
        try { return JsonNode.Parse(json) as JsonObject ?? throw new ContentException("a play's description must be one record in { }"); }
        catch (JsonException error) { throw new ContentException($"a play's description is no JSON: {error.Message}"); }
    }

    static IEnumerable<JsonObject> Needed(JsonObject play, string key) =>
        play[key] is JsonArray ? play.Records(key) : throw new ContentException($"a play needs the list \"{key}\", even an empty one");

    static int GetDifficulty(JsonObject play) => int.TryParse(play.Text("SequenceDifficulty"), out var difficulty) ? difficulty : 0;

    void AddAgent(SCTypes.AgentType type, JsonObject record)
    {
        var isAttacker = type == SCTypes.AgentType.Atacante;
        var made = AgentPrefab.Copy(isAttacker ? GetAttackTeam() : GetDefenseTeam());
        // The lists come first, so that a record can name those before it.
        (isAttacker ? m_attackAgents : m_defenseAgents).Add(made);
        var agent = made.Get<Agent>();
        agent.SetupFromJson(record, isAttacker);
        agent.AgentType = type;
        if (isAttacker == Autoplay) MaterialConfigurer.Instance.SetEnemyMaterials(made);
    }

    void AddDesmarkPoint(JsonObject record) =>
        AddPoint<DesmarkPoint>(DesmarkPointPrefab, "desmarkPoints", m_desmarkPoints).SetupFromJson(record);
    void AddActionPoint(JsonObject record) =>
        AddPoint<ActionPoint>(ActionPointPrefab, "actionPoints", m_actionPoints).SetupFromJson(record);
    void AddControlPoint(JsonObject record) =>
        AddPoint<ControlPoint>(ControlPointPrefab, "controlPoints", m_controlPoints).SetupFromJson(record, m_actionPoints, m_defenseAgents);

    T AddPoint<T>(Template template, string container, List<SceneObject> list) where T : Component
    {
        var point = template.Copy(Find(container));
        point.Name = typeof(T).Name;
        list.Add(point);
        return point.Get<T>();
    }

    void PlaceGoalkeeper(JsonObject play)
    {
        UseGoalKeeper = !play.ContainsKey("useGoalkeeper") || play.IsYes("useGoalkeeper");
        if (!UseGoalKeeper) return;
        var goalkeeper = Goalkeeper;
        goalkeeper.ForgetLastPlay();
        if (play.Says("goalkeeperPos")) goalkeeper.Object.Position = play.Vector("goalkeeperPos");
        if (play.Says("goalkeeperRot")) goalkeeper.Object.LocalRotation = play.Rotation("goalkeeperRot");
        if (play.Says("goalkeeperFactorFallo"))
            goalkeeper.FactorFallo = goalkeeper.FactorFalloDefault = play.Number("goalkeeperFactorFallo");
        if (play.Says("goalkeeperFactorPosicionamiento")) goalkeeper.FactorPosicionamiento = play.Number("goalkeeperFactorPosicionamiento");
    }

    /// <summary>He is there before the first play tells the team AI of him.</summary>
    public static PorteroIA Goalkeeper => AIManager.Instance.EnemyGoalkeeper.OrNone() ?? Scenes.Root.All<PorteroIA>().First();

    static void PlaceBall(Vector3 place) => BallController.Instance.Object.Position = BallController.Instance.Ball.Object.Position = place;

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
        SequenceSkipSetup();
        SCEvents.Subscribe(SCEventTypes.GoalReplayFinished, OnGoalReplayFinished);
        SCEvents.Subscribe(SCEventTypes.BallGoal, OnBallGoalCelebration, once: true);
        foreach (var sign in progress) SCEvents.Subscribe(sign, OnProgress);
        Run(WatchForStandstill());
        if (Autoplay) ZVCamera.Instance.AutoplayMode();
        else ZVCamera.Instance.InitSetup(StartAgent, starting, true);
        SequenceResultData = default;
    }

    static void Dress(SCSequenceConfig config)
    {
        var kits = MaterialConfigurer.Instance;
        kits.SetAgentBoots();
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
}
