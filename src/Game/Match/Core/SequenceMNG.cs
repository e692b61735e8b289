namespace Game.Match.Core;

/// <summary>Holds what stands on the pitch in one play: the footballers of both sides and the points that steer them.</summary>
public sealed partial class SequenceMNG : Component, ISingle
{
    static readonly string[] teams = ["teamA", "teamD"], points = ["actionPoints", "controlPoints", "desmarkPoints"];

    readonly List<SceneObject> m_attackAgents = [], m_defenseAgents = [], m_actionPoints = [], m_controlPoints = [], m_desmarkPoints = [], m_trainingElements = [];

    public Template AgentPrefab { get; set; } = null!;
    public Template ActionPointPrefab { get; set; } = null!;
    public Template ControlPointPrefab { get; set; } = null!;
    public Template DesmarkPointPrefab { get; set; } = null!;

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

    public IReadOnlyList<SceneObject> AttackAgents => m_attackAgents;
    public IReadOnlyList<SceneObject> DefenseAgents => m_defenseAgents;
    public IReadOnlyList<SceneObject> ActionPoints => m_actionPoints;
    public IReadOnlyList<SceneObject> ControlPoints => m_controlPoints;
    public IReadOnlyList<SceneObject> DesmarkPoints => m_desmarkPoints;

    public bool IsPlayerStartingAgent() => StartAgent == PlayerAgent;

    /// <summary>Ids are unique in a play. Should one be used twice, an attacker comes first.</summary>
    public SceneObject? GetAgentById(int id) => m_attackAgents.Concat(m_defenseAgents).FirstOrDefault(agent => agent.Get<Agent>().Id == id);
    public SceneObject? GetDesmarkPointById(int id) => m_desmarkPoints.Find(point => point.Get<DesmarkPoint>().Id == id);

    public SceneObject? GetAgentByNameAndType(string name, SCTypes.AgentType type) =>
        teams.Select(team => FindOrNone<SceneObject>($"{team}/{name}")).FirstOrDefault(agent => agent?.Get<Agent>().AgentType == type);

    /// <summary>The objects that hold each side's footballers.</summary>
    public SceneObject GetAttackTeam() => Find("teamA");
    public SceneObject GetDefenseTeam() => Find("teamD");

    /// <summary>Removes the last play at once and makes room for the next.</summary>
    public void New()
    {
        ForgetAll();
        foreach (var child in Object.Children.ToList()) child.DestroyNow();
        MakeRoom([.. teams, .. points, "training"]);
    }

    /// <summary>Empties the pitch after a play. What stood on it is there until the frame ends.</summary>
    public void ClearSequence()
    {
        ForgetAll();
        Object.Clear();
        MakeRoom([.. teams, .. points]);
    }

    void MakeRoom(IEnumerable<string> containers)
    {
        foreach (var name in containers) Object.Add(new SceneObject(name));
    }

    void ForgetAll()
    {
        foreach (var list in new[] { m_attackAgents, m_defenseAgents, m_actionPoints, m_controlPoints, m_desmarkPoints, m_trainingElements }) list.Clear();
        StartAgent = PlayerAgent = null;
    }
}
