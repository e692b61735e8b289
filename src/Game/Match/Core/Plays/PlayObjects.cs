using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>The footballers, points and gear of one play: builds them from a description, writes them as one, and removes them.</summary>
sealed class PlayObjects(SequenceMNG sequence)
{
    const string AttackTeam = "teamA", DefenseTeam = "teamD", Training = "training";

    readonly List<SceneObject> m_attackAgents = [], m_defenseAgents = [];
    readonly List<SceneObject> m_actionPoints = [], m_controlPoints = [], m_desmarkPoints = [], m_trainingElements = [];

    public IReadOnlyList<SceneObject> AttackAgents => m_attackAgents;
    public IReadOnlyList<SceneObject> DefenseAgents => m_defenseAgents;
    public IReadOnlyList<SceneObject> ActionPoints => m_actionPoints;
    public IReadOnlyList<SceneObject> DesmarkPoints => m_desmarkPoints;

    /// <summary>The manager's children that hold what a play puts on the pitch, each with the list of what it holds.</summary>
    (string Name, List<SceneObject> Things)[] Containers =>
    [
        (AttackTeam, m_attackAgents), (DefenseTeam, m_defenseAgents),
        ("actionPoints", m_actionPoints), ("controlPoints", m_controlPoints), ("desmarkPoints", m_desmarkPoints),
        (Training, m_trainingElements),
    ];

    /// <summary>The objects that hold each side's footballers.</summary>
    public SceneObject GetAttackTeam() => sequence.Find(AttackTeam);
    public SceneObject GetDefenseTeam() => sequence.Find(DefenseTeam);

    /// <summary>Removes the last play at once and makes room for the next.</summary>
    public void New()
    {
        ForgetAll();
        foreach (var child in sequence.Object.Children.ToList()) child.DestroyNow();
        MakeRoom(Containers.Select(container => container.Name));
    }

    /// <summary>Empties the pitch after a play. What stood on it is there until the frame ends.</summary>
    public void Clear()
    {
        ForgetAll();
        sequence.Object.Clear();
        MakeRoom(Containers.Select(container => container.Name).Except([Training]));
    }

    void MakeRoom(IEnumerable<string> containers)
    {
        foreach (var name in containers) sequence.Object.Add(new SceneObject(name));
    }

    void ForgetAll()
    {
        foreach (var container in Containers) container.Things.Clear();
        sequence.StartAgent = sequence.PlayerAgent = null;
    }

    // ---- building ----

    /// <summary>The order matters: each record may name what was built before it.</summary>
    public void Build(JsonObject play)
    {
        foreach (var record in Needed(play, "attack")) AddAgent(SCTypes.AgentType.Atacante, record);
        foreach (var record in Needed(play, "defense")) AddAgent(SCTypes.AgentType.Defensa, record);
        foreach (var record in play.Records("desmarkPoints")) AddDesmarkPoint(record);
        foreach (var record in Needed(play, "actionPoints")) AddActionPoint(record);
        foreach (var record in Needed(play, "controlPoints")) AddControlPoint(record);
        PlaceGoalkeeper(play);
        PlaceBall(play.Says("ballPosition") ? play.Vector("ballPosition") : Vector3.Zero);
        foreach (var record in play.Records("trainingElements")) AddTrainingElement(record);
    }

    static IEnumerable<JsonObject> Needed(JsonObject play, string key) =>
        play[key] is JsonArray ? play.Records(key) : throw new ContentException($"a play needs the list \"{key}\", even an empty one");

    void AddAgent(SCTypes.AgentType type, JsonObject record)
    {
        var isAttacker = type == SCTypes.AgentType.Atacante;
        var made = sequence.AgentPrefab.Copy(isAttacker ? GetAttackTeam() : GetDefenseTeam());
        // He joins the list before his record is read, because records look footballers up in it.
        (isAttacker ? m_attackAgents : m_defenseAgents).Add(made);
        var agent = made.Get<Agent>();
        agent.SetupFromJson(record, isAttacker);
        agent.AgentType = type;
        if (isAttacker == sequence.Autoplay) MaterialConfigurer.Instance.SetEnemyMaterials(made);
    }

    void AddDesmarkPoint(JsonObject record) =>
        AddPoint<DesmarkPoint>(sequence.DesmarkPointPrefab, "desmarkPoints", m_desmarkPoints).SetupFromJson(record);
    void AddActionPoint(JsonObject record) =>
        AddPoint<ActionPoint>(sequence.ActionPointPrefab, "actionPoints", m_actionPoints).SetupFromJson(record);
    void AddControlPoint(JsonObject record) =>
        AddPoint<ControlPoint>(sequence.ControlPointPrefab, "controlPoints", m_controlPoints)
            .SetupFromJson(record, m_actionPoints, m_defenseAgents);

    T AddPoint<T>(Template template, string container, List<SceneObject> list) where T : Component
    {
        var point = template.Copy(sequence.Find(container));
        point.Name = typeof(T).Name;
        list.Add(point);
        return point.Get<T>();
    }

    void PlaceGoalkeeper(JsonObject play)
    {
        sequence.UseGoalKeeper = !play.ContainsKey("useGoalkeeper") || play.IsYes("useGoalkeeper");
        if (!sequence.UseGoalKeeper) return;
        var goalkeeper = SequenceMNG.Goalkeeper;
        goalkeeper.ForgetLastPlay();
        if (play.Says("goalkeeperPos")) goalkeeper.Object.Position = play.Vector("goalkeeperPos");
        if (play.Says("goalkeeperRot")) goalkeeper.Object.LocalRotation = play.Rotation("goalkeeperRot");
        if (play.Says("goalkeeperFactorFallo"))
            goalkeeper.FactorFallo = goalkeeper.FactorFalloDefault = play.Number("goalkeeperFactorFallo");
        if (play.Says("goalkeeperFactorPosicionamiento")) goalkeeper.FactorPosicionamiento = play.Number("goalkeeperFactorPosicionamiento");
    }

    static void PlaceBall(Vector3 place) => BallController.Instance.Object.Position = BallController.Instance.Ball.Object.Position = place;

    // ---- the barriers, walls, rings and targets of training drills ----

    public Template? GetTrainingPrefab(string type) => sequence.TrainingPrefabs.Find(template => template.Name == type);
    public Template? GetTrainingPrefab(SCTypes.TrainingElement type) => GetTrainingPrefab(TrainingElements.NameOf(type));

    /// <summary>The first flag that has this id.</summary>
    public SceneObject? GetTrainingFlagById(int id) =>
        m_trainingElements.Find(element => element.Name == TrainingElements.Flag && element.Get<TrainingPositionDummy>().Id == id);

    void AddTrainingElement(JsonObject record)
    {
        var scale = TrainingElements.ScaleOf(record);
        var id = record.Whole("Id", 0);
        var element = AddTrainingElement(record.Vector("position"), record.Rotation("rotation"), record.Text("type"), scale, id);
        TrainingElements.ReadDetails(element, record);
    }

    public SceneObject AddTrainingElement(Vector3 position, Quaternion rotation, string type, Vector3? scale, int id)
    {
        var template = GetTrainingPrefab(type)
            ?? throw ContentException.Unknown("training element", type, sequence.TrainingPrefabs.Select(known => known.Name));
        var element = template.Copy(sequence.Find(Training));
        element.Name = type;
        element.LocalPosition = position;
        element.LocalRotation = rotation;
        element.Scale = scale ?? element.Scale;
        if (type != TrainingElements.Flag) return element;
        element.Get<TrainingPositionDummy>().Id = id;
        m_trainingElements.Add(element);
        return element;
    }

    // ---- writing ----

    /// <summary>Footballers and points are numbered anew, in the order in which they stand in their containers.</summary>
    public string GetJson()
    {
        RestoreContent();
        foreach (var (id, agent) in m_attackAgents.Concat(m_defenseAgents).Index()) agent.Get<Agent>().Id = id;
        // The runs get their numbers first, because the points name them.
        var runs = Write(m_desmarkPoints, (point, id) => point.Get<DesmarkPoint>().GetJson(id));
        var goalkeeper = SequenceMNG.Goalkeeper;
        var play = new JsonObject
        {
            ["SequenceDifficulty"] = $"{sequence.SequenceDifficulty}",
            ["attack"] = Write(m_attackAgents, (agent, _) => agent.Get<Agent>().GetJson()),
            ["defense"] = Write(m_defenseAgents, (agent, _) => agent.Get<Agent>().GetJson()),
            ["actionPoints"] = Write(m_actionPoints, (point, id) => point.Get<ActionPoint>().GetJson(id)),
            ["controlPoints"] = Write(m_controlPoints, (point, _) => point.Get<ControlPoint>().GetJson()),
            ["desmarkPoints"] = runs,
            ["goalkeeperPos"] = goalkeeper.Object.Position.ToPlayText(),
            ["goalkeeperRot"] = goalkeeper.Object.LocalRotation.ToPlayText(),
            ["goalkeeperFactorFallo"] = goalkeeper.FactorFallo.ToPlayText(),
            ["goalkeeperFactorPosicionamiento"] = goalkeeper.FactorPosicionamiento.ToPlayText(),
            ["useGoalkeeper"] = sequence.UseGoalKeeper.ToPlayText(),
            ["trainingElements"] = Write(m_trainingElements, (element, _) => TrainingElements.Write(element)),
        };
        if (BallController.InstanceOrNone is { } ball) play["ballPosition"] = ball.Object.Position.ToPlayText();
        return play.ToJsonString();
    }

    static JsonArray Write(List<SceneObject> things, Func<SceneObject, int, JsonNode> write) => [.. things.Select(write)];

    /// <summary>Takes up whatever has been put into the containers by hand.</summary>
    void RestoreContent()
    {
        foreach (var (container, list) in Containers)
        {
            list.Clear();
            list.AddRange(sequence.Object.FindOrNone(container)?.Children ?? []);
        }
    }
}
