using System.Collections;
using System.Globalization;

namespace Game.App.Saves;

/// <summary>A value of a save file: a text, a list, or an object of named values. Numbers, dates and truth values are texts as well.
/// Reading is generous: what is missing gives 0, false, an empty text or list. Only a wrong shape is an error.</summary>
public sealed class SaveNode : IEnumerable<SaveNode>
{
    const string DateFormat = "MM/dd/yyyy HH:mm:ss.fff";

    /// <summary>Reads as 0, false, and an empty text, list or object.</summary>
    public static readonly SaveNode Missing = new("");

    readonly string? text;
    internal List<SaveNode>? Items { get; }
    internal OrderedDictionary<string, SaveNode>? Members { get; }

    SaveNode(string text) => this.text = text;
    SaveNode(List<SaveNode> items) => Items = items;
    /// <summary>An object. Its values follow as ["name"] = value.</summary>
    public SaveNode() => Members = [];

    public static SaveNode List(IEnumerable<SaveNode> items) => new([.. items]);
    public static SaveNode List(IEnumerable<int> numbers) => new([.. numbers.Select(number => (SaveNode)number)]);

    public static implicit operator SaveNode(string? text) => new(text ?? "");
    public static implicit operator SaveNode(int number) => new(number.ToString(CultureInfo.InvariantCulture));
    public static implicit operator SaveNode(float number) => new(number.ToString("G7", CultureInfo.InvariantCulture));
    public static implicit operator SaveNode(double number) => new(number.ToString("G15", CultureInfo.InvariantCulture));
    public static implicit operator SaveNode(bool flag) => new(flag ? "True" : "False");
    public static implicit operator SaveNode(DateTime date) => new(date.ToString(DateFormat, CultureInfo.InvariantCulture));
    /// <summary>Without its alpha.</summary>
    public static implicit operator SaveNode(SKColorF color) => new($"#{Channel(color.Red)}{Channel(color.Green)}{Channel(color.Blue)}");

    static string Channel(float part) => ((int)Math.Clamp(MathF.Round(part * 255), 0, 255)).ToString("X2", CultureInfo.InvariantCulture);

    public SaveNode this[string name]
    {
        get => text == "" ? Missing : (Members ?? throw Wrong("an object")).GetValueOrDefault(name, Missing);
        set => (Members ?? throw Wrong("an object"))[name] = value;
    }

    public bool Has(string name) => Members?.ContainsKey(name) == true;
    public bool IsList => Items is not null;

    public string Text => text ?? throw Wrong("a text");
    public int Int => int.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    public float Single => (float)Double;
    public double Double =>
        double.TryParse(WithPoint(Text), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;

    public bool Bool => Text != "" && !Text.Equals("false", StringComparison.OrdinalIgnoreCase);
    /// <summary>Fails when there is none.</summary>
    public DateTime Date => DateTime.Parse(Text, CultureInfo.InvariantCulture);
    public SKColorF Color => Colors.GetColor(Text);
    public List<int> Ints => [.. this.Select(item => item.Int)];

    /// <summary>Devices with a decimal comma once wrote one.</summary>
    static string WithPoint(string number) =>
        number.Contains('.') || number.IndexOf(',') != number.LastIndexOf(',') ? number : number.Replace(',', '.');

    /// <summary>The items of a list. A missing list has none.</summary>
    public IEnumerator<SaveNode> GetEnumerator() => (Items ?? (text == "" ? [] : throw Wrong("a list"))).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    FormatException Wrong(string wanted) => new($"{wanted} is expected, not {Shape}");

    string Shape => this switch
    {
        { IsList: true } => "a list",
        { Members: not null } => "an object",
        _ => $"the text '{text}'",
    };

    public override string ToString() => SaveText.Write(this);
}
