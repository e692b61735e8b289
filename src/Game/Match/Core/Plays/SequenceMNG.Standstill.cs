namespace Game.Match.Core;

/// <summary>The last resort against a play that nobody carries on: it fails, and the match goes on.</summary>
public sealed partial class SequenceMNG
{
    /// <summary>Game time, which does not pass while a swipe is awaited.</summary>
    const float StandstillSeconds = 20;
    public const string StandstillMessage = "The play stood still and was ended";

    /// <summary>What shows that a play goes on.</summary>
    static readonly SCEventTypes[] progress = [SCEventTypes.BallLaunched, SCEventTypes.AgentControl, SCEventTypes.ExecuteActionPoint,
        SCEventTypes.ExecuteControlPoint, SCEventTypes.BallReadyToLaunch];

    float lastProgress;

    void OnProgress() => lastProgress = Clock.Game;

    IEnumerator<Wait> WatchForStandstill()
    {
        OnProgress();
        while (Clock.Game - lastProgress < StandstillSeconds)
        {
            yield return Wait.NextFrame;
            if (FailInProgress || ReplayMNG.Instance.Playing) OnProgress();
        }
        Debugger.LogError("MATCH", $"{StandstillMessage}: {LastLoadedSequenceName}");
        SequenceFail(0);
    }
}
