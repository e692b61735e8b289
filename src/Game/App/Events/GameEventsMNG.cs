namespace Game.App;

/// <summary>Collects weighted events and decides when one of them is heavy enough to end what is going on.</summary>
public abstract class GameEventsMNG
{
    const string LogTag = "EVENT";
    public const int SIZE = 16;
    public const float MIN_FINISH_PRIORITY = 5;

    public delegate void OnResult(int r);

    public MaxPriorityQueue<GameEvent> EventsQueue { get; } = new(SIZE);
    public bool Finished { get; set; }
    /// <summary>Hears the type of the event that decided.</summary>
    public OnResult? OnResultCallback { get; set; }

    protected GameEventsMNG() => Init();

    protected abstract void Init();
    protected abstract void OnInsertEvent(GameEvent e);
    public abstract IEnumerator<Wait> GenerateResult();

    public virtual IEnumerator<Wait> CallSubscribers(GameEvent r)
    {
        yield return Wait.GameSeconds(r.Delay);
        OnResultCallback?.Invoke(r.Type);
        ClearQueue();
    }

    public virtual bool EvaluateGameEvents()
    {
        if (EventsQueue.First is not { } first) return false;
        Debugger.Log(LogTag, $"Events in Queue: {EventsQueue.Count}");
        return first.Priority >= MIN_FINISH_PRIORITY;
    }

    public virtual void ClearQueue()
    {
        Debugger.Log(LogTag, "Clearing Queue");
        EventsQueue.Clear();
    }

    public virtual void InsertEvent(GameEvent e) => InsertEvent(e, e.Priority);

    public void InsertEvent(GameEvent e, double Priority)
    {
        Finished = false;
        EventsQueue.Enqueue(e, Priority);
        OnInsertEvent(e);
    }

    public GameEvent? GetFirstOfType(int type) => EventsQueue.FirstOrDefault(e => e.Type == type);
}
