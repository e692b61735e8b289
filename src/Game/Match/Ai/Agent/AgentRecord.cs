using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>Writes and reads a footballer's record in a play's description.</summary>
static class AgentRecord
{
    public static JsonObject Write(Agent agent)
    {
        var sequence = SequenceMNG.Instance;
        var record = new JsonObject
        {
            ["position"] = agent.Object.Position.ToPlayText(),
            ["rotation"] = agent.Object.Rotation.ToPlayText(),
            ["rol"] = $"{(int)agent.Rol}",
            ["zone"] = $"{agent.MovementZone.Area}",
        };
        if (agent.IsDefender && agent.AgentToMark is { } marked) record["marking"] = $"{marked.Id}";
        if (agent.IsDefender && agent.Wall) record["wall"] = "True";
        if (agent.IsAttacker && sequence.StartAgent == agent.Object) record["start"] = "true";
        if (agent.IsAttacker && sequence.PlayerAgent == agent.Object) record["player"] = "true";
        record["id"] = $"{agent.Id}";
        record["multipliers"] = agent.Stats.GetJson();
        return record;
    }

    /// <summary>Attackers must be read before defenders, who may mark them.</summary>
    public static void Read(JsonObject record, Agent agent, bool isAttacker)
    {
        agent.Object.Position = record.Vector("position");
        agent.Object.Rotation = record.Rotation("rotation");
        agent.Rol = record.Choice<SCTypes.AgentRol>("rol");
        if (record.Says("zone")) agent.MovementZone.Area = ReadZone(record);
        if (isAttacker) ReadAttacker(record, agent);
        else ReadDefender(record, agent);
        agent.Id = record.Whole("id", agent.Id);
        if (record["multipliers"] is JsonObject multipliers) agent.Stats.SetupFromJson(multipliers);
        agent.Object.Name = $"{agent.Rol}";
    }

    static PitchArea ReadZone(JsonObject record)
    {
        try { return PitchArea.Parse(record.Text("zone")); }
        catch (FormatException) { throw record.Unreadable("zone", "x, y, width and height with commas between them"); }
    }

    static void ReadAttacker(JsonObject record, Agent agent)
    {
        var sequence = SequenceMNG.Instance;
        if (record.Says("start")) sequence.StartAgent = agent.Object;
        if (record.Says("player")) sequence.PlayerAgent = agent.Object;
        agent.Id = -1;
        agent.AgentType = SCTypes.AgentType.Atacante;
    }

    static void ReadDefender(JsonObject record, Agent agent)
    {
        agent.Wall = record.Flag("wall", agent.Wall);
        if (record.Says("marking"))
        {
            var marked = record.Whole("marking");
            agent.AgentToMark = SequenceMNG.Instance.AttackAgents.Select(attacker => attacker.Get<Agent>())
                .FirstOrDefault(attacker => attacker.Id == marked)
                ?? throw new ContentException($"a defender marks attacker {marked}, who is not in the play");
        }
        agent.AgentType = SCTypes.AgentType.Defensa;
    }
}
