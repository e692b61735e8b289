using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>A place in the open that a team-mate runs to when a point of the play tells him.</summary>
public sealed class DesmarkPoint : Component
{
    public int Id { get; set; }

    /// <summary>Gives the point this id and writes its record. A negative id leaves its id as it is.</summary>
    public JsonObject GetJson(int id)
    {
        if (id >= 0) Id = id;
        return new() { ["position"] = Object.Position.ToPlayText(), ["Id"] = $"{Id}" };
    }

    public void SetupFromJson(JsonObject jsonDesmarkPoint)
    {
        Object.Position = jsonDesmarkPoint.Vector("position");
        Id = jsonDesmarkPoint.Whole("Id");
    }
}
