using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>A place on the pitch that leads on: those without the ball run from it to a target, the one with the ball to an action point.</summary>
public sealed partial class ControlPoint : Component
{
    /// <summary>Where the one with the ball goes on to.</summary>
    public ActionPoint? Action { get; set; }
    /// <summary>Those without the ball run to Target.</summary>
    public bool GoToTarget { get; set; }
    public SceneObject Target { get; set; } = null!;
    /// <summary>Only this role runs there. UNDEFINED means everybody.</summary>
    public SCTypes.AgentRol TargetIfRol { get; set; } = SCTypes.AgentRol.UNDEFINED;
    public List<DesmarkingNode> DesmarkAgents { get; set; } = [];
    public List<ActionPoint.AgentMarking> MarkingSetup { get; set; } = [];

    public MinigameController? Minigame => GetOrNone<MinigameController>();

    public void NotifyDesmarkingAgents() { }
    public void NotifyMarkingAgents() { }
    public void NotifyMinigame(Agent agent) { }
    public JsonObject GetJson() => [];
    public void SetupFromJson(JsonObject jsonControlPoint, IReadOnlyList<SceneObject> actionPoints, IReadOnlyList<SceneObject> agents) { }
}
