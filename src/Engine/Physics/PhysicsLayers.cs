namespace Engine.Physics;

/// <summary>The layers that colliders are on, known by the names that objects bear. All layers meet until they are kept apart.</summary>
public static class PhysicsLayers
{
    const int Most = 32;

    static readonly Dictionary<string, int> numbers = [];
    static readonly uint[] meeting = new uint[Most];

    static PhysicsLayers() => Reset();

    public static void KeepApart(string one, string other) => SetMeet(one, other, false);

    public static void SetMeet(string one, string other, bool meet)
    {
        var a = NumberOf(one);
        var b = NumberOf(other);
        meeting[a] = meet ? meeting[a] | 1u << b : meeting[a] & ~(1u << b);
        meeting[b] = meet ? meeting[b] | 1u << a : meeting[b] & ~(1u << a);
    }

    internal static int NumberOf(string name)
    {
        if (numbers.TryGetValue(name, out var number)) return number;
        if (numbers.Count == Most)
            throw new ContentException($"there are more than {Most} layers: '{name}' comes after {string.Join(", ", numbers.Keys)}");
        return numbers[name] = numbers.Count;
    }

    /// <summary>No names mean all layers.</summary>
    internal static uint MaskOf(ReadOnlySpan<string> names)
    {
        var mask = names.Length == 0 ? uint.MaxValue : 0;
        foreach (var name in names) mask |= 1u << NumberOf(name);
        return mask;
    }

    internal static bool Meet(int one, int other) => (meeting[one] >> other & 1) != 0;

    [OnRestart]
    static void Reset() => Array.Fill(meeting, uint.MaxValue);
}
