namespace Engine.Interface;

/// <summary>Names that code or a layout uses and nobody knows. The game goes on without the picture, and each is told once.</summary>
static class Missing
{
    static readonly HashSet<string> told = [];

    internal static void Tell(string what, string name, Widget where)
    {
        if (told.Add($"{what} {name}")) Log.Write("INTERFACE", $"there is no {what} '{name}' for {where} ({where.MadeFrom})", LogLevel.Warning);
    }

    [OnRestart]
    static void Forget() => told.Clear();
}
