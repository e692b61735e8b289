namespace Game.App;

/// <summary>Writes dictionaries as text.</summary>
public static class DictionaryExtensions
{
    /// <summary>As in "{x=1,y=b}", for the log.</summary>
    public static string ToDebugString<TKey, TValue>(this IDictionary<TKey, TValue> dictionary) =>
        "{" + string.Join(",", dictionary.Select(pair => $"{pair.Key}={pair.Value}")) + "}";
}
