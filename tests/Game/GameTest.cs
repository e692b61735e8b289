using System.Runtime.CompilerServices;

// All tests share the engine's static state, so they take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>The game's real content, read once for all tests.</summary>
static class GameTest
{
    [ModuleInitializer]
    internal static void ReadContent() => GameContent.Read();
}
