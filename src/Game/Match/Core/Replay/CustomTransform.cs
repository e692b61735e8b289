namespace Game.Match.Core;

/// <summary>Where an object was in one recorded frame. The three angles are only written down; playback turns it by "rot".</summary>
public record struct CustomTransform(float x, float y, float z, Quaternion rot)
{
    public float rotY, rotX, rotZ;
    /// <summary>Added by hand, not sampled.</summary>
    public bool AddedFrame;
    /// <summary>Game time since the recording began.</summary>
    public float Seconds;
    /// <summary>How far the recording of the object's animation had got.</summary>
    public float AnimatorSeconds;

    public CustomTransform(Vector3 position, Quaternion rotation) : this(position.X, position.Y, position.Z, rotation) { }

    public readonly Vector3 Position => new(x, y, z);

    /// <summary>Where the object was at a moment between this frame and the next.</summary>
    public readonly CustomTransform Towards(CustomTransform next, float share) =>
        new(Vector3.Lerp(Position, next.Position, share), Quaternion.Slerp(rot, next.rot, share))
        {
            Seconds = float.Lerp(Seconds, next.Seconds, share),
            AnimatorSeconds = float.Lerp(AnimatorSeconds, next.AnimatorSeconds, share),
        };

    public override readonly string ToString() => $"x:{x} y:{y} z:{z} rotY:{rotY} rotX:{rotX} rotZ:{rotZ}";
}
