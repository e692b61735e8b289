namespace Game.Match.Core;

public enum RecordingMode { TRANSFORM, ANIMATOR, BOTH }

/// <summary>Records where an object is and how it moves, and plays that again, forward or backward.</summary>
public sealed class RecordableObject : Component
{
    public RecordingMode CurrentRecordingMode { get; set; } = RecordingMode.BOTH;
    /// <summary>Shown in this object's place while it is played back.</summary>
    public SceneObject? Dummy { get; set; }
    public float TimeMultiplier { get; private set; } = 1;
    public int FramesRecorded { get; private set; }
    public float StartTime { get; private set; }
    public float EndTime { get; private set; }

    public void StartRecording(int frameSkip) { }
    public void StopRecording() { }
    public void Play(bool forward, float timeMultiplier) { }
    public void StopPlaybackMode() { }
    public void AddFrame(Vector3 position, Vector3 eulerRotation) { }
    public void AddFrame(Vector3 position, Quaternion rotation) { }
}
