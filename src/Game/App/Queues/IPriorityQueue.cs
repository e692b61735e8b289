namespace Game.App;

/// <summary>A queue whose items leave in the order of their priorities.</summary>
public interface IPriorityQueue<T> : IEnumerable<T> where T : PriorityQueueNode
{
    void Enqueue(T node, double priority);
    T Dequeue();
    void Clear();
    bool Contains(T node);
    void Remove(T node);
    void UpdatePriority(T node, double priority);
    /// <summary>What leaves next. Null when the queue is empty.</summary>
    T? First { get; }
    int Count { get; }
}
