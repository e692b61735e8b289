using System.Globalization;

namespace Game.Services;

/// <summary>One value of the remote configuration, with its default as a text.</summary>
public sealed class RemoteConfigParamData
{
    public enum Types { Bool, Int, Float, String }

    public string ParamName = "", Value = "";
    public Types Type;

    public object? GetValue() => Type switch
    {
        Types.Bool => Value == "true",
        Types.Int => int.Parse(Value, CultureInfo.InvariantCulture),
        Types.Float => float.Parse(Value, CultureInfo.InvariantCulture),
        Types.String => Value,
        _ => null,
    };
}
