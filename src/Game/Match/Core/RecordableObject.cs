namespace Game.Match.Core;

/// <summary>Records where an object is and how it moves, and shows that again, forward for a goal replay or backward for a retry.
/// The replay coordinator says when. Every playback leaves the object where the recording began.</summary>
public sealed class RecordableObject : Component
{
    const string LogTag = "REPLAY";

    readonly List<CustomTransform> m_frames = [];
    /// <summary>Added by hand, waiting to head the next recording.</summary>
    readonly List<CustomTransform> m_additionalFrames = [];
    Animator? m_animator;
    bool m_recording, m_recordingStopped, m_stopPlayCoroutine;
    float m_time, m_totalTime;
    int m_index;
    Routine? m_playCoroutine;

    /// <summary>Writes each frame of a playback to the log.</summary>
    public bool LOG { get; set; }
    public RecordingMode CurrentRecordingMode { get; set; } = RecordingMode.BOTH;
    /// <summary>Shown in this object's place while it is played back.</summary>
    public SceneObject? Dummy { get; set; }
    /// <summary>How fast it plays backward.</summary>
    public float TimeMultiplier { get; private set; } = 1;
    public int FramesRecorded { get; private set; }
    /// <summary>Game time at the start and end of the recording.</summary>
    public float StartTime { get; private set; }
    public float EndTime { get; private set; }

    bool UsesAnimator => m_animator is not null && CurrentRecordingMode != RecordingMode.TRANSFORM;
    bool UsesPose => CurrentRecordingMode != RecordingMode.ANIMATOR;

    protected override void Started()
    {
        m_animator = GetOrNone<Animator>();
        var replay = ReplayMNG.Instance;
        replay.OnStartRecordingAllCallback += StartRecording;
        replay.OnStopRecordingAllCallback += StopRecording;
        replay.OnPlayAllCallback += Play;
        replay.OnStopPlaybackCallback += StopPlaybackMode;
    }

    /// <summary>Keeps every n-th frame from now on.</summary>
    public void StartRecording(int frameSkip)
    {
        if (m_recording || !Object.ActiveInHierarchy) return;
        if (m_frames.Count > 0 && m_recordingStopped)
        {
            m_frames.Clear();
            m_frames.AddRange(m_additionalFrames);
            m_additionalFrames.Clear();
        }
        if (UsesAnimator) m_animator!.StartRecording();
        (FramesRecorded, m_recording, m_recordingStopped, StartTime) = (0, true, false, Clock.Game);
        Run(Record(frameSkip));
    }

    IEnumerator<Wait> Record(int frameSkip)
    {
        for (var since = 1; m_recording;)
        {
            if (Clock.Scale > 0 && since++ >= frameSkip)
            {
                m_frames.Add(new(Object.Position, Object.Rotation));
                FramesRecorded++;
                since = 1;
            }
            yield return Wait.NextFrame;
        }
    }

    public void StopRecording()
    {
        if (UsesAnimator) m_animator!.StopRecording();
        (EndTime, m_recording, m_recordingStopped) = (Clock.Game, false, true);
    }

    public void AddFrame(Vector3 position, Vector3 eulerRotation) =>
        Add(new(position, Quaternion.Identity) { rotX = eulerRotation.X, rotY = eulerRotation.Y, rotZ = eulerRotation.Z });

    public void AddFrame(Vector3 position, Quaternion rotation) => Add(new(position, rotation));

    void Add(CustomTransform frame)
    {
        m_additionalFrames.Add(frame with { AddedFrame = true });
        FramesRecorded++;
    }

    public void Play(bool forward, float timeMultiplier)
    {
        if (!Object.ActiveInHierarchy) return;
        (TimeMultiplier, m_stopPlayCoroutine) = (timeMultiplier, false);
        if (GetOrNone<Body>() is { } body)
        {
            body.Motion = BodyMotion.Kinematic;
            Get<Collider>().IsEnabled = false;
        }
        if (m_animator is not null) m_animator.RootMotion = false;
        if (UsesAnimator) m_animator!.StartPlayback();
        m_playCoroutine?.Stop();
        m_playCoroutine = Run(PlayCoroutine(forward));
    }

    IEnumerator<Wait> PlayCoroutine(bool forward)
    {
        ReplayMNG.Instance.OnPlayBackStarted();
        ShowDummy(true);
        m_totalTime = EndTime - StartTime;
        m_time = forward ? 0 : UsesAnimator ? m_animator!.RecordedSeconds : m_totalTime;
        var next = 0;
        for (var finished = false; !finished && !m_stopPlayCoroutine && Clock.Scale > 0;)
        {
            if (forward) StepForward(next++);
            else StepBack();
            if (UsesAnimator) m_animator!.PlaybackTime = m_time;
            finished = forward ? m_index >= FramesRecorded - 1 : m_index < 1;
            if (UsesPose && m_index > 0 && m_index < m_frames.Count) Place(forward ? Object : Dummy ?? Object, m_frames[m_index]);
            yield return Wait.NextFrame;
        }
        Finish(forward);
    }

    /// <summary>One recorded frame for each frame shown. The recorded times only drive the animation.</summary>
    void StepForward(int frame)
    {
        var recorded = ReplayMNG.Instance.recordedDeltaTime;
        var step = frame >= 1 && frame < recorded.Count ? recorded[frame] : Clock.Frame;
        m_time += step;
        m_index = frame;
        if (LOG) Debugger.Log(LogTag, $"deltaTime:{step} m_index:{m_index}");
    }

    void StepBack()
    {
        m_time -= Clock.RealFrame * TimeMultiplier;
        var part = m_totalTime > 0 ? m_time / m_totalTime : 0;
        m_index = Math.Clamp((int)(part * FramesRecorded), 0, FramesRecorded);
        if (LOG) Debugger.Log(LogTag, $"m_index:{m_index}");
    }

    void Finish(bool forward)
    {
        if (UsesPose && m_frames.Count > 0)
        {
            Debugger.Log(LogTag, $"{Object.Name} index:0 - ctransform:{m_frames[0]}");
            Place(Object, m_frames[0]);
        }
        ShowDummy(false);
        ReplayMNG.Instance.OnPlaybackFinished(Object, forward);
    }

    static void Place(SceneObject shown, CustomTransform frame) => (shown.Position, shown.Rotation) = (frame.Position, frame.rot);

    void ShowDummy(bool shown)
    {
        if (Dummy.OrNone() is not { } dummy) return;
        Get<Drawable>().IsEnabled = !shown;
        dummy.Active = shown;
    }

    /// <summary>The running playback ends at its next frame.</summary>
    public void StopPlaybackMode()
    {
        m_animator?.StopPlayback();
        m_stopPlayCoroutine = true;
    }
}
