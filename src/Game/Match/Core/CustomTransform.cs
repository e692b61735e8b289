namespace Game.Match.Core;

/// <summary>Where an object was in one recorded frame. The three angles are only written down; playback turns it by "rot".</summary>
public record struct CustomTransform(float x, float y, float z, Quaternion rot)
{
    public float rotY, rotX, rotZ;
    /// <summary>Added by hand, not sampled.</summary>
    public bool AddedFrame;
    /// <summary>How far the recording of the object's animation had got.</summary>
    public float AnimatorSeconds;

    public CustomTransform(Vector3 position, Quaternion rotation) : this(position.X, position.Y, position.Z, rotation) { }

    public readonly Vector3 Position => new(x, y, z);
    public override readonly string ToString() => $"x:{x} y:{y} z:{z} rotY:{rotY} rotX:{rotX} rotZ:{rotZ}";
}
