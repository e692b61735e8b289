namespace Game.Match.Core;

/// <summary>Records the play, shows goals again, and rewinds to the moment before the user's action for another try.
/// Each object records itself; this one only says when, and keeps what all have in common: the clock.</summary>
public sealed class ReplayMNG : Component, ISingle
{
    internal const string LogTag = "REPLAY";
    /// <summary>Seconds that a recorded frame counts for where the exact time does not matter.</summary>
    const float FrameSeconds = 0.033f;

    /// <summary>What a retry returns to: time stopped for a swipe, or a duel that began.</summary>
    public enum ReplayMode { NORMAL, NO_ACTIONPOINT }

    /// <summary>Its argument n asks for every n-th frame to be recorded.</summary>
    public Signal<int> OnStartRecordingAllCallback = new();
    public Signal OnStopRecordingAllCallback = new(), OnResumeRecordingAllCallback = new();
    /// <summary>Its arguments: whether the recording is played forward, and how fast a rewind runs.</summary>
    public Signal<bool, float> OnPlayAllCallback = new();
    /// <summary>Everyone remembers what he needs to go on from here, and puts it back after a rewind.</summary>
    public Signal OnSaveStateAllCallback = new(), OnRestoreStateAllCallback = new();
    public Signal OnStopPlaybackCallback = new();
    /// <summary>The play was ended from outside while it was being shown again.</summary>
    public Signal PlaybackBrokenOff = new();

    /// <summary>Game time and scale of each recorded frame.</summary>
    public List<float> recordedDeltaTime { get; } = [];
    public List<float> recordedTimeScale { get; } = [];
    readonly RetryOffer retry;
    /// <summary>Objects that are still being played back.</summary>
    int m_recordableCount;

    public ReplayMNG()
    {
        Goal = new(this);
        retry = new(this);
    }

    public GoalReplay Goal { get; }
    /// <summary>Game time between the end of the celebration and the first replay.</summary>
    public float SecondsBeforeReplay { get; set; } = 2;
    /// <summary>Game time for which a showing goes on after the ball has crossed the line.</summary>
    public float SecondsAfterGoal { get; set; } = 2;
    /// <summary>How fast a rewind runs.</summary>
    public float PlayTimeMultiplier { get; set; } = 1;
    public int RecordingFrameSkip { get; set; } = 1;
    public bool RecordingStarted { get; private set; }
    public bool CurrentlyRecording { get; private set; }
    public ReplayMode CurrentReplayMode { get; private set; }
    /// <summary>A goal replay or a rewind is being shown. The ball, the camera and the match stay passive.</summary>
    public bool Playing { get; set; }
    /// <summary>This play may be recorded, shown again and tried again.</summary>
    internal bool IsAllowed { get; private set; } = true;
    /// <summary>Time has stopped for a swipe in this play, or a duel has begun. Before that a retry has nothing to return to.</summary>
    internal bool HasSavedState { get; private set; }
    /// <summary>Whether there is a goal to be shown again.</summary>
    public bool CanReplayGoal => IsAllowed && recordedDeltaTime.Count > 0;
    internal bool HasPlaybacks => m_recordableCount != 0;

    protected override void Started()
    {
        SCEvents.Subscribe(SCEventTypes.PlaySequenceFailed, StartReplayTime);
        SCEvents.Subscribe(SCEventTypes.SequenceEnd, BreakOff);
        SCEvents.Subscribe(SCEventTypes.BallGoal, Goal.NoteGoal);
        Window.Minimised += Minimised;
        Window.Restored += Restored;
    }

    protected override void Frame() => Goal.Advance();
    void Minimised() => retry.Countdown.OnApplicationPause(true, ReplayOn);
    void Restored() => retry.Countdown.OnApplicationPause(false, ReplayOn);

    protected override void Destroyed()
    {
        SCEvents.Unsubscribe(SCEventTypes.PlaySequenceFailed, StartReplayTime);
        SCEvents.Unsubscribe(SCEventTypes.SequenceEnd, BreakOff);
        SCEvents.Unsubscribe(SCEventTypes.BallGoal, Goal.NoteGoal);
    }

    public void EnableReplay() => IsAllowed = true;
    public void DisableReplay() => IsAllowed = false;

    public void OnSequenceLoaded()
    {
        if (m_recordableCount > 0) Debugger.LogError(LogTag, "Esto no debería ser mayor que 0 en este punto.");
        // Launching a play again clears the goal event's subscribers, so this one subscribes anew.
        SCEvents.Unsubscribe(SCEventTypes.BallGoal, Goal.NoteGoal);
        SCEvents.Subscribe(SCEventTypes.BallGoal, Goal.NoteGoal);
        BreakOff();
        retry.TakenInPlay = 0;
        HasSavedState = false;
        ForgetRecordedTime();
    }

    /// <summary>No recording, offer or playback reaches into the next play.</summary>
    void BreakOff()
    {
        StopRecordingAll();
        StopRoutines();
        if (m_recordableCount > 0) PlaybackBrokenOff.Raise();
        if (Goal.IsShowing) Goal.LeaveGoalReplay();
        m_recordableCount = 0;
        Playing = false;
        retry.Forget();
    }

    internal void ForgetRecordedTime()
    {
        recordedDeltaTime.Clear();
        recordedTimeScale.Clear();
    }

    /// <summary>A retry will return to this moment.</summary>
    public void OnSaveStatePointReached(ReplayMode mode)
    {
        CurrentReplayMode = mode;
        HasSavedState = true;
        StopRecordingAll();
        OnSaveStateAllCallback.Raise();
    }

    public void StartRecordingAll()
    {
        Debugger.Log(LogTag, "StartRecordingAll");
        CurrentlyRecording = true;
        if (RecordingStarted) return;
        RecordingStarted = true;
        Goal.NoteRecordingStart();
        ForgetRecordedTime();
        Run(RecordTime());
        Debugger.Log(LogTag, "Recording started.");
        OnStartRecordingAllCallback.Raise(RecordingFrameSkip);
    }

    /// <summary>One entry for each frame in which time runs.</summary>
    IEnumerator<Wait> RecordTime()
    {
        while (CurrentlyRecording)
        {
            if (Clock.Scale > 0)
            {
                recordedDeltaTime.Add(Clock.Frame);
                recordedTimeScale.Add(Clock.Scale);
            }
            yield return Wait.NextFrame;
        }
    }

    public void StopRecordingAll()
    {
        if (!CurrentlyRecording) return;
        StopRoutines(nameof(RecordTime));
        RecordingStarted = CurrentlyRecording = false;
        Debugger.Log("MATCH", "Recording stopped.");
        OnStopRecordingAllCallback.Raise();
    }

    public void ResumeRecordingAll()
    {
        Debugger.Log(LogTag, "Recording resumed.");
        OnResumeRecordingAllCallback.Raise();
    }

    /// <summary>Seconds of the recording: exact, or by the number of its frames.</summary>
    public float GetTime(bool precise) => precise ? recordedDeltaTime.Sum() : recordedDeltaTime.Count * FrameSeconds;

    public void GoalScored()
    {
        if (IsAllowed) Run(Goal.PlayGoal());
    }

    internal void PlayAll(bool forward, float timeMultiplier)
    {
        Debugger.Log(LogTag, $"Playing recorded movement -> forward: {forward}");
        StopRecordingAll();
        Playing = true;
        TimeScaleHelper.Instance.EnableTimeInstantly();
        AIManager.Instance.SetAgentsRewinding();
        OnPlayAllCallback.Raise(forward, timeMultiplier);
    }

    public void OnPlayBackStarted() => m_recordableCount++;

    /// <summary>An object is back where its recording began. After the last one the play goes on.</summary>
    public void OnPlaybackFinished(SceneObject recorded, bool forward)
    {
        m_recordableCount--;
        Debugger.Log(LogTag, $"{recorded.Name} finished, {m_recordableCount} left");
        if (m_recordableCount == 0) OnAllPlaybacksFinished(forward);
    }

    internal void OnAllPlaybacksFinished(bool forward)
    {
        Debugger.Log(LogTag, "Playback finished");
        if (forward) Goal.OnGoalPlaybackFinished();
        else retry.OnRewindFinished();
        AIManager.Instance.SequenceBreak = false;
    }

    // ---- the offer of another try ----

    public bool ReplayOn => retry.IsOpen;
    /// <summary>Real seconds for which a retry is offered. 0 retries at once and for free.</summary>
    public float MaxReplayTime { get => retry.Countdown.Seconds; set => retry.Countdown.Seconds = value; }
    /// <summary>Keeps MaxReplayTime while the tutorial's duel sets it to 0.</summary>
    public float SavedMaxReplayTime { get; set; }
    public int RetryCount => retry.Taken;
    public int SequenceRetryCount => retry.TakenInPlay;

    public void StartReplayTime() => retry.Open();
    public void LaunchRetry() => retry.Take();
    public void CancelRetry() => retry.Refuse();
    public void TimeOutCancel() => retry.StopCountdown();
    public void PauseRetryTimeout() => retry.Countdown.IsPaused = true;
    public void ResumeRetryTimeOut() => retry.Countdown.IsPaused = false;
    public void ResetRetryTimeOut() => retry.Countdown.Restart();
    /// <summary>The offer is over, as if nobody had answered it.</summary>
    public void EndRetryTimeOut() => retry.Countdown.RunOut();
    public float GetNormalizedRemainingTimeout() => retry.Countdown.ShareLeft;
}
