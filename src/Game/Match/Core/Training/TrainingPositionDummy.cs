using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>A numbered flag on the pitch that a drill can put something at.</summary>
public sealed class TrainingPositionDummy : Component
{
    public int Id { get; set; }

    public void Hide() => Find("Mesh").Active = false;

    public void SetupFromJson(JsonObject record)
    {
        Object.Position = record.Vector("position");
        Id = record.Whole("Id");
    }
}
