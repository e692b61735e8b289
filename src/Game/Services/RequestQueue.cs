namespace Game.Services;

/// <summary>Lets one request of a family go at a time, in the order in which they were made.
/// A failure does not stop those behind it.</summary>
sealed class RequestQueue(string waiting, string next)
{
    readonly Queue<Action> requests = [];
    bool inProgress;

    /// <summary>The request tells when it is over.</summary>
    public void Send(Action request)
    {
        if (inProgress)
        {
            Debugger.Log("PLAYFAB", waiting);
            requests.Enqueue(request);
            return;
        }
        inProgress = true;
        request();
    }

    public void IsOver()
    {
        inProgress = requests.TryDequeue(out var request);
        if (!inProgress) return;
        Debugger.Log("PLAYFAB", next);
        request!();
    }
}
