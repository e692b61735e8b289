using System.Globalization;
using System.Text.Json;

namespace BackEnd;

/// <summary>Changes of named values: a single one, or lists that come as texts, such as ["60","50"].</summary>
static class Changes
{
    public static IEnumerable<(string Name, float Value)> Read(string name, float amount, string names, string amounts)
    {
        if (names == "") return [(name, amount)];
        var (allNames, allAmounts) = (JsonSerializer.Deserialize<string[]>(names)!, JsonSerializer.Deserialize<string[]>(amounts)!);
        if (allNames.Length != allAmounts.Length) throw Refusal.WrongArguments($"{allNames.Length} names and {allAmounts.Length} amounts");
        return allNames.Zip(allAmounts.Select(text => float.TryParse(text, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : throw Refusal.WrongArguments($"'{text}' is no number")));
    }

    /// <summary>Else the amount is added.</summary>
    public static bool IsSet(string operation) => operation switch
    {
        "set" => true,
        "add" => false,
        _ => throw Refusal.WrongArguments($"there is no operation '{operation}'")
    };
}
