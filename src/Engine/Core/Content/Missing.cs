namespace Engine;

/// <summary>
/// Texts, pictures and sounds that code or content names and nobody knows. The game goes on without them, and each is told once.
/// </summary>
public static class Missing
{
    public const string LogTag = "MISSING";

    static readonly HashSet<(string What, string Name)> told = [];

    /// <param name="where">Who asked for it, or the file in which it should stand.</param>
    public static void Tell(string what, string name, object where)
    {
        if (!told.Add((what, name))) return;
        var place = where is SceneObject thing ? $"{thing} ({thing.MadeFrom})" : where;
        Log.Write(LogTag, $"there is no {what} '{name}' for {place}: add it to the content, or mend the name", LogLevel.Warning);
    }

    [OnRestart]
    static void Forget() => told.Clear();
}
