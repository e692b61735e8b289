namespace Game.App;

/// <summary>What can stand in a priority queue. Only the queue writes these.</summary>
public class PriorityQueueNode
{
    public double Priority { get; set; }
    /// <summary>Grows with every item that the queue takes, so that equal priorities leave in the order they came.</summary>
    public long InsertionIndex { get; set; }
    /// <summary>The slot while it is queued.</summary>
    public int QueueIndex { get; set; }
}
