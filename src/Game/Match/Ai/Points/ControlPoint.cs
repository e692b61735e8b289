using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>
/// A place on the pitch that leads on: those without the ball run from it to a target, the one with the ball to an action point.
/// </summary>
public sealed class ControlPoint : Component
{
    const int NoAction = -1;

    /// <summary>Where the one with the ball goes on to.</summary>
    public ActionPoint? Action { get; set; }
    /// <summary>Those without the ball run to Target.</summary>
    public bool GoToTarget { get; set; }
    public SceneObject? Target { get; set; }
    /// <summary>Only this role runs there. UNDEFINED means everybody.</summary>
    public SCTypes.AgentRol TargetIfRol { get; set; } = SCTypes.AgentRol.UNDEFINED;
    public List<DesmarkingNode> DesmarkAgents { get; set; } = [];
    public List<ActionPoint.AgentMarking> MarkingSetup { get; set; } = [];

    public MinigameController? Minigame => field ??= GetOrNone<MinigameController>();

    protected override void Started()
    {
        Target ??= Object.FindOrNone("Target");
        var box = Get<BoxCollider>();
        box.Entered += OnEntered;
        box.Left += OnLeft;
    }

    void OnEntered(Collider other)
    {
        if (ActionPoint.AgentOf(other) is not { } agent) return;
        if (GoToTarget && !agent.IHaveTheBall && Target is { } target
            && (TargetIfRol == SCTypes.AgentRol.UNDEFINED || TargetIfRol == agent.Rol))
            agent.Move(target.Position, target.Position, agent.MaxSpeed, true, false);
        agent.SetCurrentControlPoint(this);
    }

    static void OnLeft(Collider other) => ActionPoint.AgentOf(other)?.SetCurrentControlPoint(null);

    /// <summary>Sends the point's runners into space, except the one who has the ball.</summary>
    public void NotifyDesmarkingAgents()
    {
        foreach (var run in DesmarkAgents) if (!run.DesmarkAgent.IHaveTheBall) run.DesmarkAgent.SetDesmarking(run.DesmarkObject.Position);
    }

    public void NotifyMarkingAgents()
    {
        foreach (var (marking, marked) in MarkingSetup) marking.AgentToMark = marked;
    }

    public void NotifyMinigame(Agent agent) => Minigame?.ExecuteMinigame(agent);

    public JsonObject GetJson()
    {
        var record = new JsonObject
        {
            ["position"] = Object.Position.ToPlayText(),
            ["scale"] = Get<BoxCollider>().Size.ToPlayText(),
            ["goToTarget"] = GoToTarget.ToPlayText(),
            ["goToTargetPosition"] = Target?.Position.ToPlayText() ?? "",
            ["goToTargetIfRol"] = $"{TargetIfRol}",
            ["actionId"] = $"{Action?.Id ?? NoAction}",
            ["DesmarkingAgents"] = PointRecords.Write(DesmarkAgents),
            ["MarkingSetup"] = PointRecords.Write(MarkingSetup),
        };
        record.WriteMinigame(Minigame);
        return record;
    }

    /// <summary>Action points are built before control points.</summary>
    public void SetupFromJson(JsonObject jsonControlPoint, IReadOnlyList<SceneObject> actionPoints, IReadOnlyList<SceneObject> agents)
    {
        var record = jsonControlPoint;
        Object.Position = record.Vector("position");
        Get<BoxCollider>().Size = record.Vector("scale");
        GoToTarget = record.Flag("goToTarget", false);
        Target = Find("Target");
        Target.Position = record.Says("goToTargetPosition") ? record.Vector("goToTargetPosition") : default;
        TargetIfRol = record.Choice<SCTypes.AgentRol>("goToTargetIfRol");
        var action = record.Whole("actionId");
        Action = action < 0 ? null : actionPoints.Select(point => point.Get<ActionPoint>()).FirstOrDefault(point => point.Id == action);
        DesmarkAgents = record.ReadRuns();
        MarkingSetup = record.ReadMarkings();
        record.ReadMinigame(this);
    }
}
