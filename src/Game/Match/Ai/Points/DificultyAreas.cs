using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>A part of the pitch that decides who gets a pass into it. With these the author of a play sets how hard it is.</summary>
public sealed class DificultyAreas(int agentId, Vector3 cornerA, Vector3 cornerB, int life)
{
    const int Nobody = -1;

    public Agent? BallReciver { get; } = agentId == Nobody ? null : SequenceMNG.Instance.GetAgentById(agentId)?.Get<Agent>();
    /// <summary>How many passes it still decides. Below 0 it never runs out.</summary>
    public int Life { get; set; } = life;

    public Vector3[] GetPoints() => [cornerA, new(cornerB.X, 0, cornerA.Z), cornerB, new(cornerA.X, 0, cornerB.Z)];

    public bool IsPointInside(Vector3 point) => KMath.IsPointInside(point, GetPoints());

    internal static DificultyAreas Read(JsonObject record) =>
        new(record.Whole("AgentId"), record.Vector("CornerA"), record.Vector("CornerB"), record.Whole("Life"));

    internal JsonObject GetJson() => new()
    {
        ["AgentId"] = $"{BallReciver?.Id ?? Nobody}",
        ["CornerA"] = cornerA.ToPlayText(),
        ["CornerB"] = cornerB.ToPlayText(),
        ["Life"] = $"{Life}",
    };
}
