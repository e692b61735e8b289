using System.Text.Json.Nodes;

namespace Game.Match.Core;

/// <summary>Barriers, walls, rings and targets of training drills.</summary>
public sealed partial class SequenceMNG
{
    const string Flag = "Flag";

    /// <summary>Each is called like its template.</summary>
    static readonly Dictionary<string, SCTypes.TrainingElement> elementTypes = new()
    {
        ["Barrera"] = SCTypes.TrainingElement.BARRERA, ["BarreraLarga"] = SCTypes.TrainingElement.BARRERA_LARGA, ["BarreraDerribable"] = SCTypes.TrainingElement.BARRERA_DERRIBABLE,
        ["Diana"] = SCTypes.TrainingElement.DIANA, ["ParedA"] = SCTypes.TrainingElement.PARED_A, ["ParedB"] = SCTypes.TrainingElement.PARED_B, ["ParedC"] = SCTypes.TrainingElement.PARED_C,
        ["Rail"] = SCTypes.TrainingElement.RAIL, ["Aro"] = SCTypes.TrainingElement.ARO, ["Inicio"] = SCTypes.TrainingElement.INICIO, ["Target"] = SCTypes.TrainingElement.TARGET,
        ["ParedMovil"] = SCTypes.TrainingElement.PARED_MOVIL, ["Rueda"] = SCTypes.TrainingElement.RUEDA, ["Caja"] = SCTypes.TrainingElement.CAJA, [Flag] = SCTypes.TrainingElement.FLAG,
    };

    /// <summary>Parts of an element whose place and size the description gives, with the beginnings of the two keys.</summary>
    static readonly Dictionary<string, (string Path, string Key)[]> elementParts = new()
    {
        ["Aro"] = [("Aro", "ring"), ("Palo", "stick")],
        ["ParedMovil"] = [("Pared/Barrera", "wall"), ("Pared/Railes", "rail")],
        ["Target"] = [("Diana/Degradado", "gradient")],
    };

    /// <summary>What drills put on the pitch, each called like its type.</summary>
    public List<Template> TrainingPrefabs { get; set; } = [];

    public Template? GetTrainingPrefab(string type) => TrainingPrefabs.Find(template => template.Name == type);
    public Template? GetTrainingPrefab(SCTypes.TrainingElement type) => GetTrainingPrefab(elementTypes.FirstOrDefault(pair => pair.Value == type).Key ?? "");

    /// <summary>The first flag with a number.</summary>
    public SceneObject? GetTrainingFlagById(int id) => m_trainingElements.Find(element => element.Name == Flag && element.Get<TrainingPositionDummy>().Id == id);

    void AddTrainingElement(JsonObject record)
    {
        var type = record.Text("type");
        var element = AddTrainingElement(record.Vector("position"), record.Rotation("rotation"), type, ScaleOf(record, type), record.Whole("Id", 0));
        foreach (var (path, key) in elementParts.GetValueOrDefault(type, [])) PlacePart(element.Find(path), record, key);
        if (type == "Target")
            foreach (var (i, stick) in element.Children.Where(child => child.Name.Contains("Palo")).Take(2).Index()) PlacePart(stick, record, $"stick{i + 1}");
        AddTweens(element, record);
    }

    static Vector3? ScaleOf(JsonObject record, string type) =>
        type is Flag or "Aro" or "ParedMovil" or "Target" || type != "Rueda" && !record.Says("scale") ? null : record.Vector("scale");

    static void PlacePart(SceneObject part, JsonObject record, string key) => (part.Position, part.Scale) = (record.Vector($"{key}Pos"), record.Vector($"{key}Scale"));

    public SceneObject AddTrainingElement(Vector3 position, Quaternion rotation, string type, Vector3? scale, int id)
    {
        var template = GetTrainingPrefab(type) ?? throw ContentException.Unknown("training element", type, TrainingPrefabs.Select(template => template.Name));
        var element = template.Copy(Find("training"));
        (element.Name, element.LocalPosition, element.LocalRotation) = (type, position, rotation);
        if (scale is { } given) element.Scale = given;
        if (type != Flag) return element;
        element.Get<TrainingPositionDummy>().Id = id;
        m_trainingElements.Add(element);
        return element;
    }

    static void AddTweens(SceneObject element, JsonObject record)
    {
        if (record["tween"] is JsonObject move) AddTween(element, new KTweenPosition { From = move.Vector("from"), To = move.Vector("to") }, move);
        if (record["tweenRotation"] is JsonObject turn) AddTween(element, new KTweenRotation { From = turn.Number("from"), To = turn.Number("to"), Axis = turn.Vector("axis") }, turn);
        if (record["tweenScale"] is JsonObject grow) AddTween(element, new KTweenScale { From = grow.Vector("from"), To = grow.Vector("to") }, grow);
    }

    static void AddTween(SceneObject element, KTweenBase tween, JsonObject record)
    {
        tween.Duration = record.Number("duration");
        // Whatever "loop" says, a tween with a duration goes on and on: the drills are built for that.
        tween.loop = IsTrue(record.Text("duration"));
        if (record.Says("initDelta")) tween.InitDelta = record.Number("initDelta");
        element.Add(tween);
    }
}
