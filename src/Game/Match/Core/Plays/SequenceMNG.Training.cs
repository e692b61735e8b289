using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Puts the barriers, walls, rings and targets of training drills on the pitch.</summary>
public sealed partial class SequenceMNG
{
    /// <summary>Each is called like its type.</summary>
    public List<Template> TrainingPrefabs { get; set; } = [];

    public Template? GetTrainingPrefab(string type) => TrainingPrefabs.Find(template => template.Name == type);
    public Template? GetTrainingPrefab(SCTypes.TrainingElement type) => GetTrainingPrefab(TrainingElements.NameOf(type));

    /// <summary>The first flag with a number.</summary>
    public SceneObject? GetTrainingFlagById(int id) =>
        m_trainingElements.Find(element => element.Name == TrainingElements.Flag && element.Get<TrainingPositionDummy>().Id == id);

    void AddTrainingElement(JsonObject record)
    {
        var scale = TrainingElements.ScaleOf(record);
        var id = record.Whole("Id", 0);
        var element = AddTrainingElement(record.Vector("position"), record.Rotation("rotation"), record.Text("type"), scale, id);
        TrainingElements.ReadDetails(element, record);
    }

    public SceneObject AddTrainingElement(Vector3 position, Quaternion rotation, string type, Vector3? scale, int id)
    {
        var template = GetTrainingPrefab(type)
            ?? throw ContentException.Unknown("training element", type, TrainingPrefabs.Select(known => known.Name));
        var element = template.Copy(Find(Training));
        element.Name = type;
        element.LocalPosition = position;
        element.LocalRotation = rotation;
        element.Scale = scale ?? element.Scale;
        if (type != TrainingElements.Flag) return element;
        element.Get<TrainingPositionDummy>().Id = id;
        m_trainingElements.Add(element);
        return element;
    }
}
