namespace Game.Match.Core;

/// <summary>Holds what stands on the pitch in one play: the footballers of both sides and the points that steer them.</summary>
public sealed partial class SequenceMNG : Component, ISingle
{
    const string AttackTeam = "teamA", DefenseTeam = "teamD", Training = "training";

    readonly List<SceneObject> m_attackAgents = [], m_defenseAgents = [];
    readonly List<SceneObject> m_actionPoints = [], m_controlPoints = [], m_desmarkPoints = [], m_trainingElements = [];

    /// <summary>The children that hold what a play puts on the pitch, each with the list of what it holds.</summary>
    (string Name, List<SceneObject> Things)[] Containers =>
    [
        (AttackTeam, m_attackAgents), (DefenseTeam, m_defenseAgents),
        ("actionPoints", m_actionPoints), ("controlPoints", m_controlPoints), ("desmarkPoints", m_desmarkPoints),
        (Training, m_trainingElements),
    ];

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
    /// <summary>The user's team, which defends in an automatic play and attacks in all others.</summary>
    public IReadOnlyList<SceneObject> OwnAgents => Autoplay ? m_defenseAgents : m_attackAgents;
    public IReadOnlyList<SceneObject> RivalAgents => Autoplay ? m_attackAgents : m_defenseAgents;
    public IReadOnlyList<SceneObject> ActionPoints => m_actionPoints;
    public IReadOnlyList<SceneObject> ControlPoints => m_controlPoints;
    public IReadOnlyList<SceneObject> DesmarkPoints => m_desmarkPoints;

    public bool IsPlayerStartingAgent() => StartAgent == PlayerAgent;

    /// <summary>Ids are unique in a play. Should one be used twice, an attacker comes first.</summary>
    public SceneObject? GetAgentById(int id) => m_attackAgents.Concat(m_defenseAgents).FirstOrDefault(agent => agent.Get<Agent>().Id == id);
    public SceneObject? GetDesmarkPointById(int id) => m_desmarkPoints.Find(point => point.Get<DesmarkPoint>().Id == id);

    public SceneObject? GetAgentByNameAndType(string name, SCTypes.AgentType type) =>
        m_attackAgents.Concat(m_defenseAgents).FirstOrDefault(agent => agent.Name == name && agent.Get<Agent>().AgentType == type);

    /// <summary>The objects that hold each side's footballers.</summary>
    public SceneObject GetAttackTeam() => Find(AttackTeam);
    public SceneObject GetDefenseTeam() => Find(DefenseTeam);

    /// <summary>Removes the last play at once and makes room for the next.</summary>
    public void New()
    {
        ForgetAll();
        foreach (var child in Object.Children.ToList()) child.DestroyNow();
        MakeRoom(Containers.Select(container => container.Name));
    }

    /// <summary>Empties the pitch after a play. What stood on it is there until the frame ends.</summary>
    public void ClearSequence()
    {
        ForgetAll();
        Object.Clear();
        MakeRoom(Containers.Select(container => container.Name).Except([Training]));
    }

    void MakeRoom(IEnumerable<string> containers)
    {
        foreach (var name in containers) Object.Add(new SceneObject(name));
    }

    void ForgetAll()
    {
        foreach (var container in Containers) container.Things.Clear();
        StartAgent = PlayerAgent = null;
    }
}
