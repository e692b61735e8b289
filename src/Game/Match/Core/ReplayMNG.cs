namespace Game.Match.Core;

/// <summary>Records the play, shows goals again, and rewinds to the moment before the user's action for another try.</summary>
public sealed class ReplayMNG : Component, ISingle
{
    /// <summary>What a retry returns to: time stopped for a swipe, or a duel that began.</summary>
    public enum ReplayMode { NORMAL, NO_ACTIONPOINT }

    /// <summary>The number says that every n-th frame is recorded.</summary>
    public Signal<int> OnStartRecordingAllCallback = new();
    public Signal OnStopRecordingAllCallback = new(), OnResumeRecordingAllCallback = new();
    /// <summary>Whether it plays forward, and how fast it plays backward.</summary>
    public Signal<bool, float> OnPlayAllCallback = new();
    /// <summary>Everyone remembers what he needs to go on from here, and puts it back after a rewind.</summary>
    public Signal OnSaveStateAllCallback = new(), OnRestoreStateAllCallback = new();
    public Signal OnStopPlaybackCallback = new();

    public float PlayTimeMultiplier { get; set; } = 1;
    public int RecordingFrameSkip { get; set; } = 1;
    public bool RecordingStarted { get; private set; }
    public bool CurrentlyRecording { get; private set; }
    public ReplayMode CurrentReplayMode { get; private set; }
    /// <summary>A goal replay or a rewind is being shown. The ball, the camera and the footballers' heads stay passive.</summary>
    public bool Playing { get; set; }
    /// <summary>A retry is being offered.</summary>
    public bool ReplayOn { get; private set; }
    /// <summary>Real seconds for which a retry is offered. 0 retries at once and for free.</summary>
    public float MaxReplayTime { get; set; } = 2;
    /// <summary>Keeps MaxReplayTime while the tutorial's duel sets it to 0.</summary>
    public float SavedMaxReplayTime { get; set; }
    public int RetryCount { get; private set; }
    public int SequenceRetryCount { get; private set; }

    public void OnSequenceLoaded() { }
    public void EnableReplay() { }
    public void DisableReplay() { }
    public void OnSaveStatePointReached(ReplayMode mode) { }
    public void StartRecordingAll() { }
    public void StopRecordingAll() { }
    public void ResumeRecordingAll() { }
    public void GoalScored() { }
    public void StopGoalReplay() { }
    public void StartReplayTime() { }
    public void LaunchRetry() { }
    public void CancelRetry() { }
    public void PauseRetryTimeout() { }
    public void ResumeRetryTimeOut() { }
    public void ResetRetryTimeOut() { }
    public void TimeOutCancel() { }
    public float GetNormalizedRemainingTimeout() => 0;
    public float GetTime(bool precise) => 0;
    public void OnPlayBackStarted() { }
    public void OnPlaybackFinished(SceneObject recorded, bool forward) { }
}
