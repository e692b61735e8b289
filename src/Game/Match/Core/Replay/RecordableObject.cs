namespace Game.Match.Core;

/// <summary>Records where an object is and how it moves, and shows that again: forward for a goal replay, backward for a retry.
/// The replay coordinator says when. Every playback leaves the object where the recording began.</summary>
public sealed class RecordableObject : Component
{
    const string LogTag = "REPLAY";
    const float LeadInSeconds = 0.2f;
    /// <summary>Room for a usual play, so that recording it allocates nothing on the way.</summary>
    const int UsualFrames = 512;

    readonly List<CustomTransform> m_frames = new(UsualFrames);
    /// <summary>Frames given to AddFrame, which go at the start of the next recording.</summary>
    readonly List<CustomTransform> m_additionalFrames = [];
    Animator? m_animator;
    bool m_recording, m_recordingStopped, m_stopPlayCoroutine;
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
        replay.PlaybackBrokenOff += BreakOff;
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
        FramesRecorded = 0;
        StartTime = Clock.Game;
        m_recording = true;
        m_recordingStopped = false;
        StopRoutines(nameof(Record));
        // Time may still stand still here, and in the next frame the ball has left the boot.
        Keep();
        Run(Record(frameSkip));
    }

    IEnumerator<Wait> Record(int frameSkip)
    {
        for (var since = 1; ; since++)
        {
            do yield return Wait.NextFrame;
            while (Clock.Scale <= 0);
            if (!m_recording) yield break;
            if (since % frameSkip == 0) Keep();
        }
    }

    void Keep()
    {
        m_frames.Add(Sample());
        FramesRecorded++;
    }

    /// <summary>Samples the place as it is drawn, between two physics steps. The steps alone would judder in a replay.</summary>
    CustomTransform Sample()
    {
        Matrix4x4.Decompose(Object.DrawnPlace, out _, out var rotation, out var position);
        return new(position, rotation) { Seconds = Clock.Game - StartTime, AnimatorSeconds = m_animator?.DrawnSeconds ?? 0 };
    }

    public void StopRecording()
    {
        if (UsesAnimator) m_animator!.StopRecording();
        EndTime = Clock.Game;
        m_recording = false;
        m_recordingStopped = true;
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
        TimeMultiplier = timeMultiplier;
        m_stopPlayCoroutine = false;
        LetPhysicsMoveIt(false);
        if (m_animator is not null) m_animator.RootMotion = false;
        if (UsesAnimator) m_animator!.StartPlayback();
        m_playCoroutine?.Stop();
        m_playCoroutine = Run(PlayCoroutine(forward));
    }

    void LetPhysicsMoveIt(bool moves)
    {
        if (GetOrNone<Body>() is not { } body) return;
        body.Halt();
        body.Motion = moves ? BodyMotion.Dynamic : BodyMotion.Kinematic;
        Get<Collider>().IsEnabled = moves;
    }

    IEnumerator<Wait> PlayCoroutine(bool forward)
    {
        ReplayMNG.Instance.OnPlayBackStarted();
        ShowDummy(true);
        var shown = forward ? Object : Dummy ?? Object;
        var endOfPlay = Sample();
        var start = Clock.Real;
        foreach (var seconds in forward ? MomentsForward() : MomentsBackward())
        {
            if (m_stopPlayCoroutine || Clock.Scale <= 0) break;
            if (m_frames.Count > 0) Show(shown, FrameAt(seconds));
            if (!forward) LeadIn(shown, endOfPlay, (Clock.Real - start) / LeadInSeconds);
            yield return Wait.NextFrame;
        }
        Finish(forward);
    }

    IEnumerable<float> MomentsForward()
    {
        var replay = ReplayMNG.Instance;
        do yield return replay.Goal.SecondsOf(Object);
        while (replay.Goal.Seconds < replay.Goal.Length);
    }

    IEnumerable<float> MomentsBackward()
    {
        for (var left = EndTime - StartTime; left > 0; left -= Clock.RealFrame * TimeMultiplier) yield return left;
        yield return 0;
    }

    CustomTransform FrameAt(float seconds)
    {
        var next = 0;
        while (next < m_frames.Count && m_frames[next].Seconds <= seconds) next++;
        if (LOG) Debugger.Log(LogTag, $"m_index:{next}");
        if (next == 0) return m_frames[0];
        var before = m_frames[next - 1];
        if (next == m_frames.Count) return before;
        return before.Towards(m_frames[next], KMath.Remap(seconds, before.Seconds, m_frames[next].Seconds, 0, 1));
    }

    /// <summary>Shows a moment of its recording, in the middle of a playback.</summary>
    internal void ShowMoment(float seconds)
    {
        if (m_frames.Count > 0) Show(Object, FrameAt(seconds));
    }

    void Show(SceneObject shown, CustomTransform frame)
    {
        if (UsesAnimator) m_animator!.PlaybackTime = frame.AnimatorSeconds;
        if (!UsesPose) return;
        shown.Position = frame.Position;
        shown.Rotation = frame.rot;
    }

    /// <summary>The play went on for a moment after the recording ended. A rewind glides over that gap.</summary>
    void LeadIn(SceneObject shown, CustomTransform from, float part)
    {
        if (UsesAnimator) m_animator!.LivePoseShare = Math.Max(0, 1 - part);
        if (part >= 1) return;
        shown.Position = Vector3.Lerp(from.Position, shown.Position, part);
        shown.Rotation = Quaternion.Slerp(from.rot, shown.Rotation, part);
    }

    void Finish(bool forward)
    {
        if (m_frames.Count > 0)
        {
            Debugger.Log(LogTag, $"{Object.Name} index:0 - ctransform:{m_frames[0]}");
            Show(Object, m_frames[0]);
        }
        ShowDummy(false);
        LetPhysicsMoveIt(true);
        ReplayMNG.Instance.OnPlaybackFinished(Object, forward);
    }

    /// <summary>The play is over in the middle of a playback. The object stays where it is, and nobody is told.</summary>
    void BreakOff()
    {
        m_playCoroutine?.Stop();
        m_animator?.StopPlayback();
        ShowDummy(false);
        LetPhysicsMoveIt(true);
    }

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
