using System.Globalization;
using System.Text.Json;

namespace BackEnd;

/// <summary>Changes of named values: a single one, or lists that come as texts, such as ["60","50"].</summary>
static class Changes
{
    /// <summary>Far beyond any relationship, skill or count of matches.</summary>
    const float Largest = 1_000_000;

    public static IEnumerable<(string Name, float Value)> Read(string name, float amount, string names, string amounts)
    {
        if (names == "") return [(name, InRange(amount))];
        var allNames = ListIn(names);
        var allAmounts = ListIn(amounts);
        if (allNames.Length != allAmounts.Length) throw Refusal.WrongArguments($"{allNames.Length} names and {allAmounts.Length} amounts");
        return allNames.Zip(allAmounts.Select(NumberIn));
    }

    static string[] ListIn(string text) =>
        JsonSerializer.Deserialize<string[]>(text) is { } list && list.All(item => item is not null)
            ? list
            : throw Refusal.WrongArguments($"{text} is no list of texts");

    static float NumberIn(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? InRange(value)
            : throw Refusal.WrongArguments($"'{text}' is no number");

    static float InRange(float amount) => Math.Abs(amount) <= Largest ? amount : throw Refusal.WrongArguments($"{amount} is out of range");

    /// <summary>Whether the operation replaces the value, as opposed to adding to it.</summary>
    public static bool IsSet(string operation) => operation switch
    {
        "set" => true,
        "add" => false,
        _ => throw Refusal.WrongArguments($"there is no operation '{operation}'")
    };
}
