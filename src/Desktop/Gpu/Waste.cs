using System.Collections.Concurrent;

namespace Desktop.Gpu;

/// <summary>What is to be freed on the graphics card between two frames.</summary>
static class Waste
{
    static readonly ConcurrentQueue<Action> all = new();

    public static void Throw(Action free) => all.Enqueue(free);
    public static void Empty() { while (all.TryDequeue(out var free)) free(); }
}
