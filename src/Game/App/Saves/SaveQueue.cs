namespace Game.App.Saves;

/// <summary>Does the slow part of saving, one job after the other, while the game goes on.</summary>
public static class SaveQueue
{
    static Task last = Task.CompletedTask;

    static SaveQueue() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();

    /// <summary>The job must not touch what the game's thread uses. When it fails, the next frame reports that.</summary>
    internal static Task Add(Action job) => last = last.ContinueWith(_ => Do(job), TaskScheduler.Default);

    static void Do(Action job)
    {
        try { job(); }
        catch (Exception error)
        {
            Loop.Post(() => KamunoCrashlytics.Log(error, "the career could not be saved"));
            throw;
        }
    }

    /// <summary>Waits for all jobs, whether they succeed or not.</summary>
    [OnRestart]
    public static void Finish() => ((IAsyncResult)last).AsyncWaitHandle.WaitOne();
}
