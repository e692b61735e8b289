using System.Collections;

namespace Game.App;

/// <summary>The heap that both priority queues are: a fixed number of slots, and nothing allocated when items come and go.</summary>
public abstract class PriorityHeap<T>(int maxNodes) : IPriorityQueue<T> where T : PriorityQueueNode
{
    // Slot 0 stays empty, so that the parent of slot i is slot i / 2.
    T?[] _nodes = new T?[maxNodes + 1];
    int _numNodes;
    long _numNodesEverEnqueued;

    public int Count => _numNodes;
    public int MaxSize => _nodes.Length - 1;
    public T? First => MaxSize > 0 ? _nodes[1] : null;

    /// <summary>Whether a node leaves before another.</summary>
    private protected abstract bool Precedes(T a, T b);

    public void Enqueue(T node, double priority)
    {
        if (Count == MaxSize)
            throw new InvalidOperationException($"this queue is full: it holds {MaxSize}. Look at Count before adding {node}");
        node.Priority = priority;
        Place(node, ++_numNodes);
        node.InsertionIndex = _numNodesEverEnqueued++;
        CascadeUp(node);
    }

    public T Dequeue()
    {
        var first = First ?? throw new InvalidOperationException("this queue is empty: look at Count before taking from it");
        Remove(first);
        return first;
    }

    public bool Contains(T node) => node.QueueIndex >= 0 && node.QueueIndex < _nodes.Length && _nodes[node.QueueIndex] == node;

    public void Remove(T node)
    {
        Demand(node);
        var last = _nodes[_numNodes]!;
        if (node != last) Swap(node, last);
        _nodes[_numNodes--] = null;
        if (node != last) PlaceAgain(last);
    }

    public void UpdatePriority(T node, double priority)
    {
        Demand(node);
        node.Priority = priority;
        PlaceAgain(node);
    }

    void Demand(T node)
    {
        if (!Contains(node)) throw new InvalidOperationException($"{node} is not in this queue");
    }

    public void Clear()
    {
        Array.Clear(_nodes, 1, _numNodes);
        _numNodes = 0;
    }

    public void Resize(int maxNodes)
    {
        if (maxNodes < Count) throw new InvalidOperationException($"{Count} items do not fit into {maxNodes} slots");
        Array.Resize(ref _nodes, maxNodes + 1);
    }

    void PlaceAgain(T node)
    {
        if (node.QueueIndex > 1 && Precedes(node, _nodes[node.QueueIndex / 2]!)) CascadeUp(node);
        else CascadeDown(node);
    }

    void CascadeUp(T node)
    {
        while (node.QueueIndex > 1 && _nodes[node.QueueIndex / 2]! is var parent && !Precedes(parent, node)) Swap(parent, node);
    }

    void CascadeDown(T node)
    {
        while (FirstOfFamily(node) is var first && first != node) Swap(first, node);
    }

    T FirstOfFamily(T node)
    {
        var first = node;
        for (var child = 2 * node.QueueIndex; child <= Math.Min(2 * node.QueueIndex + 1, _numNodes); child++)
            if (Precedes(_nodes[child]!, first)) first = _nodes[child]!;
        return first;
    }

    void Swap(T a, T b)
    {
        var slot = a.QueueIndex;
        Place(a, b.QueueIndex);
        Place(b, slot);
    }

    void Place(T node, int slot)
    {
        _nodes[slot] = node;
        node.QueueIndex = slot;
    }

    /// <summary>Whether no node leaves after its children.</summary>
    public bool IsValidQueue()
    {
        for (var child = 2; child < _nodes.Length; child++)
            if (_nodes[child] is { } node && _nodes[child / 2] is { } parent && Precedes(node, parent)) return false;
        return true;
    }

    /// <summary>In the order of the slots, which is not the order in which they leave.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        for (var slot = 1; slot <= _numNodes; slot++) yield return _nodes[slot]!;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
