namespace Game.App.Saves;

/// <summary>Does the slow part of saving, one job after the other, while the game goes on.</summary>
static class SaveQueue
{
    static Task last = Task.CompletedTask;

    static SaveQueue() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    /// <summary>The job must not touch what the game's thread uses.</summary>
    public static Task Add(Action job) => last = last.ContinueWith(_ => job(), TaskScheduler.Default);

    /// <summary>Waits for all jobs. Whoever asked for one learns of its errors.</summary>
    [OnRestart]
    public static void Finish() => ((IAsyncResult)last).AsyncWaitHandle.WaitOne();
}
