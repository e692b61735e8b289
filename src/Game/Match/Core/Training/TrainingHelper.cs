namespace Game.Match.Core;

/// <summary>Keeps the score of one kind of drill, from the reports of its tries, and tells when the drill is over.</summary>
public abstract class TrainingHelper : Component
{
    protected const string LogTag = TrainingPlay.LogTag;

    protected readonly Subscriptions subscriptions = new();

    public int TotalTries { get; set; } = 3;
    public int TriesCount { get; protected set; }

    protected static TrainingPlay Drill => TrainingPlay.Instance;
    protected static AIManager Team => AIManager.Instance;
    protected abstract bool StopsTime { get; }

    /// <summary>Starts a drill whose play has been built.</summary>
    public virtual void Init()
    {
        VuruduCore.UseTimeStop = StopsTime;
        TriesCount = 0;
        SubscribeEvents();
    }

    public virtual void SubscribeEvents()
    {
        Debugger.Log(LogTag, $"Subscribe {GetType().Name}");
        Drill.AddTrainingResultCallback(OnTrainingResult);
    }

    public void UnsubscribeEvents()
    {
        Debugger.Log(LogTag, $"Unsubscribe {GetType().Name}");
        Drill.RemoveTrainingResultCallback(OnTrainingResult);
        subscriptions.Clear();
    }

    public abstract void OnTrainingResult(SCSequenceResult result);

    protected override void Destroyed() => subscriptions.Clear();

    protected void Finish(bool success)
    {
        UnsubscribeEvents();
        SCEvents.Notify(success ? SCEventTypes.TrainingVictory : SCEventTypes.TrainingFail);
    }
}
