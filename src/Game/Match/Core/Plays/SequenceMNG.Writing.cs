using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>
/// For authors' tools: writes what stands on the pitch as a description, and looks at descriptions without building them.
/// </summary>
public sealed partial class SequenceMNG
{
    /// <summary>Footballers and points are numbered anew, in the order in which they stand in their containers.</summary>
    public string GetJson()
    {
        RestoreContent();
        foreach (var (id, agent) in m_attackAgents.Concat(m_defenseAgents).Index()) agent.Get<Agent>().Id = id;
        // Before the points that name them.
        var runs = Write(m_desmarkPoints, (point, id) => point.Get<DesmarkPoint>().GetJson(id));
        var play = new JsonObject
        {
            ["SequenceDifficulty"] = $"{SequenceDifficulty}",
            ["attack"] = Write(m_attackAgents, (agent, _) => agent.Get<Agent>().GetJson()),
            ["defense"] = Write(m_defenseAgents, (agent, _) => agent.Get<Agent>().GetJson()),
            ["actionPoints"] = Write(m_actionPoints, (point, id) => point.Get<ActionPoint>().GetJson(id)),
            ["controlPoints"] = Write(m_controlPoints, (point, _) => point.Get<ControlPoint>().GetJson()),
            ["desmarkPoints"] = runs,
            ["goalkeeperPos"] = Goalkeeper.Object.Position.ToPlayText(),
            ["goalkeeperRot"] = Goalkeeper.Object.LocalRotation.ToPlayText(),
            ["goalkeeperFactorFallo"] = Goalkeeper.FactorFallo.ToPlayText(),
            ["goalkeeperFactorPosicionamiento"] = Goalkeeper.FactorPosicionamiento.ToPlayText(),
            ["useGoalkeeper"] = UseGoalKeeper.ToPlayText(),
            ["trainingElements"] = Write(m_trainingElements, (element, _) => TrainingElements.Write(element)),
        };
        if (BallController.InstanceOrNone is { } ball) play["ballPosition"] = ball.Object.Position.ToPlayText();
        return play.ToJsonString();
    }

    static JsonArray Write(List<SceneObject> things, Func<SceneObject, int, JsonNode> write) => [.. things.Select(write)];

    /// <summary>Takes up whatever has been put into the containers by hand.</summary>
    public void RestoreContent()
    {
        foreach (var (container, list) in Containers)
        {
            list.Clear();
            list.AddRange(Object.FindOrNone(container)?.Children ?? []);
        }
    }

    /// <summary>Whether somebody of the attack starts with the ball and somebody is the user's footballer.</summary>
    public static bool IntegrityCheck(JsonObject datos) =>
        datos.Records("attack").Any(agent => agent.Says("start")) && datos.Records("attack").Any(agent => agent.Says("player"));

    public static bool TypeCheck(string type) => Enum.GetNames<SCTypes.SequenceType>().Contains(type);

    public static int GetSequenceDifficulty(JsonObject sequenceJson)
    {
        const string unrated = "Se ha intentado obtener la dificultad de una secuencia que no tiene dificultad configurada.";
        if (!sequenceJson.ContainsKey("SequenceDifficulty")) Log.Write("MATCH", unrated, LogLevel.Warning);
        return GetDifficulty(sequenceJson);
    }

    public static JsonObject ParseFileToJson(string file) => Parse(File.ReadAllText(file));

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

    /// <summary>The same for a description in a file of the content.</summary>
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
