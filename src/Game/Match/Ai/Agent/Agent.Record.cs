using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>His record in a play's description.</summary>
public sealed partial class Agent
{
    public JsonObject GetJson()
    {
        var sequence = SequenceMNG.Instance;
        var record = new JsonObject
        {
            ["position"] = Object.Position.ToPlayText(),
            ["rotation"] = Object.Rotation.ToPlayText(),
            ["rol"] = $"{(int)Rol}",
            ["zone"] = $"{MovementZone.Area}",
        };
        if (IsDefender && AgentToMark is not null) record["marking"] = $"{AgentToMark.Id}";
        if (IsDefender && Wall) record["wall"] = "True";
        if (IsAttacker && sequence.StartAgent == Object) record["start"] = "true";
        if (IsAttacker && sequence.PlayerAgent == Object) record["player"] = "true";
        record["id"] = $"{Id}";
        record["multipliers"] = Stats.GetJson();
        return record;
    }

    /// <summary>Attackers are read before defenders, who may mark them.</summary>
    public void SetupFromJson(JsonObject jsonAgent, bool attack)
    {
        Object.Position = jsonAgent.Vector("position");
        Object.Rotation = jsonAgent.Rotation("rotation");
        Rol = jsonAgent.Choice<SCTypes.AgentRol>("rol");
        if (jsonAgent.Says("zone")) MovementZone.Area = ReadZone(jsonAgent);
        if (attack) ReadAttacker(jsonAgent);
        else ReadDefender(jsonAgent);
        Id = jsonAgent.Whole("id", Id);
        if (jsonAgent["multipliers"] is JsonObject multipliers) Stats.SetupFromJson(multipliers);
        Object.Name = $"{Rol}";
    }

    static PitchArea ReadZone(JsonObject record)
    {
        try { return PitchArea.Parse(record.Text("zone")); }
        catch (FormatException) { throw record.Unreadable("zone", "x, y, width and height with commas between them"); }
    }

    void ReadAttacker(JsonObject record)
    {
        var sequence = SequenceMNG.Instance;
        if (record.Says("start")) sequence.StartAgent = Object;
        if (record.Says("player")) sequence.PlayerAgent = Object;
        Id = -1;
        AgentType = SCTypes.AgentType.Atacante;
    }

    void ReadDefender(JsonObject record)
    {
        Wall = record.Flag("wall", Wall);
        if (record.Says("marking"))
        {
            var marked = record.Whole("marking");
            AgentToMark = SequenceMNG.Instance.AttackAgents.Select(attacker => attacker.Get<Agent>())
                .FirstOrDefault(attacker => attacker.Id == marked)
                ?? throw new ContentException($"a defender marks attacker {marked}, who is not in the play");
        }
        AgentType = SCTypes.AgentType.Defensa;
    }
}
