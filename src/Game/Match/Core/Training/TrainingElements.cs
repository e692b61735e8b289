using System.Text.Json.Nodes;
using Element = Game.Match.Core.SCTypes.TrainingElement;

namespace Game.Match.Core;

/// <summary>Reads and writes the records of the barriers, walls, rings and targets of training drills.</summary>
static class TrainingElements
{
    public const string Flag = "Flag";

    /// <summary>The name of each element in descriptions and templates.</summary>
    static readonly Dictionary<Element, string> names = new()
    {
        [Element.BARRERA] = "Barrera", [Element.BARRERA_LARGA] = "BarreraLarga", [Element.BARRERA_DERRIBABLE] = "BarreraDerribable",
        [Element.DIANA] = "Diana", [Element.PARED_A] = "ParedA", [Element.PARED_B] = "ParedB", [Element.PARED_C] = "ParedC",
        [Element.RAIL] = "Rail", [Element.ARO] = "Aro", [Element.INICIO] = "Inicio", [Element.TARGET] = "Target",
        [Element.PARED_MOVIL] = "ParedMovil", [Element.RUEDA] = "Rueda", [Element.CAJA] = "Caja", [Element.FLAG] = Flag,
    };

    public static string NameOf(Element type) => names.GetValueOrDefault(type, "");

    /// <summary>The scale that a record asks for, or null to keep the template's.</summary>
    public static Vector3? ScaleOf(JsonObject record) => record.Text("type") switch
    {
        Flag or "Aro" or "ParedMovil" or "Target" => null,
        "Rueda" => record.Vector("scale"),
        _ => record.Says("scale") ? record.Vector("scale") : null,
    };

    /// <summary>The parts of an element whose place and size the description gives, each with the prefix of its two keys.</summary>
    static (SceneObject Part, string Key)[] PartsOf(SceneObject element) => element.Name switch
    {
        "Aro" => [(element.Find("Aro"), "ring"), (element.Find("Palo"), "stick")],
        "ParedMovil" => [(element.Find("Pared/Barrera"), "wall"), (element.Find("Pared/Railes"), "rail")],
        "Target" =>
        [
            .. element.Children.Where(child => child.Name.Contains("Palo")).Zip(["stick1", "stick2"]),
            (element.Find("Diana/Degradado"), "gradient"),
        ],
        _ => [],
    };

    public static void ReadDetails(SceneObject element, JsonObject record)
    {
        foreach (var (part, key) in PartsOf(element))
        {
            part.Position = record.Vector($"{key}Pos");
            part.Scale = record.Vector($"{key}Scale");
        }
        if (record["tween"] is JsonObject move)
            element.Add(Timed(new KTweenPosition { From = move.Vector("from"), To = move.Vector("to") }, move));
        if (record["tweenRotation"] is JsonObject turn)
            element.Add(Timed(new KTweenRotation { From = turn.Number("from"), To = turn.Number("to"), Axis = turn.Vector("axis") }, turn));
        if (record["tweenScale"] is JsonObject grow)
            element.Add(Timed(new KTweenScale { From = grow.Vector("from"), To = grow.Vector("to") }, grow));
    }

    static KTweenBase Timed(KTweenBase tween, JsonObject record)
    {
        tween.Duration = record.Number("duration");
        // Whatever "loop" says, a tween with a duration goes on and on: the drills are built for that.
        tween.loop = record.IsYes("duration");
        if (record.Says("initDelta")) tween.InitDelta = record.Number("initDelta");
        return tween;
    }

    public static JsonObject Write(SceneObject element)
    {
        var record = new JsonObject
        {
            ["type"] = element.Name,
            ["position"] = element.LocalPosition.ToPlayText(),
            ["rotation"] = PlayRecord.QuaternionToString(element.LocalRotation),
        };
        foreach (var (part, key) in PartsOf(element))
        {
            record[$"{key}Pos"] = part.Position.ToPlayText();
            record[$"{key}Scale"] = part.Scale.ToPlayText();
        }
        if (element.Name is "Rueda" or "Diana" or "Caja" or "ParedA") record["scale"] = element.Scale.ToPlayText();
        if (element.Name == Flag) record["Id"] = $"{element.Get<TrainingPositionDummy>().Id}";
        WriteTweens(element, record);
        return record;
    }

    static void WriteTweens(SceneObject element, JsonObject record)
    {
        if (element.GetOrNone<KTweenPosition>() is { } move) record["tween"] = Write(move, move.From.ToPlayText(), move.To.ToPlayText());
        if (element.GetOrNone<KTweenScale>() is { } grow) record["tweenScale"] = Write(grow, grow.From.ToPlayText(), grow.To.ToPlayText());
        if (element.GetOrNone<KTweenRotation>() is not { } turn) return;
        var turning = Write(turn, turn.From.ToPlayText(), turn.To.ToPlayText());
        turning["axis"] = turn.Axis.ToPlayText();
        record["tweenRotation"] = turning;
    }

    static JsonObject Write(KTweenBase tween, string from, string to) => new()
    {
        ["from"] = from,
        ["to"] = to,
        ["duration"] = tween.Duration.ToPlayText(),
        ["loop"] = tween.loop.ToPlayText(),
        ["initDelta"] = tween.InitDelta.ToPlayText(),
    };
}
