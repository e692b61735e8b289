namespace Game.Match.Core;

/// <summary>The last resort against a play that nobody carries on: it fails, and the match goes on.</summary>
public sealed class StandstillWatch(SequenceMNG sequence)
{
    /// <summary>Game time, which does not pass while a swipe is awaited.</summary>
    const float StandstillSeconds = 20;
    public const string Message = "The play stood still and was ended";

    /// <summary>The events that show that a play is going on.</summary>
    static readonly SCEventTypes[] progress = [SCEventTypes.BallLaunched, SCEventTypes.AgentControl, SCEventTypes.ExecuteActionPoint,
        SCEventTypes.ExecuteControlPoint, SCEventTypes.BallReadyToLaunch];

    float lastProgress;

    public void Start()
    {
        foreach (var sign in progress) SCEvents.Subscribe(sign, OnProgress);
        sequence.Run(WatchForStandstill());
    }

    /// <summary>Stops counting, for a celebration is no standstill.</summary>
    public void Pause() => sequence.StopRoutines(nameof(WatchForStandstill));

    public void Restart()
    {
        Pause();
        sequence.Run(WatchForStandstill());
    }

    public void Stop()
    {
        Pause();
        foreach (var sign in progress) SCEvents.Unsubscribe(sign, OnProgress);
    }

    void OnProgress() => lastProgress = Clock.Game;

    IEnumerator<Wait> WatchForStandstill()
    {
        OnProgress();
        while (Clock.Game - lastProgress < StandstillSeconds)
        {
            yield return Wait.NextFrame;
            if (sequence.FailInProgress || ReplayMNG.Instance.Playing) OnProgress();
        }
        Debugger.LogError("MATCH", $"{Message}: {SequenceMNG.LastLoadedSequenceName}");
        sequence.SequenceFail(0);
    }
}
