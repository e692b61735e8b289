namespace Game.App;

/// <summary>Hands out the lowest priority first, and equal ones in the order they came.</summary>
public sealed class PriorityQueue<T>(int maxNodes) : PriorityHeap<T>(maxNodes) where T : PriorityQueueNode
{
    private protected override bool Precedes(T a, T b) =>
        a.Priority < b.Priority || a.Priority == b.Priority && a.InsertionIndex < b.InsertionIndex;
}
