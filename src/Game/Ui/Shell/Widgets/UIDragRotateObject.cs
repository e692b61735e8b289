namespace Game.Ui.Shell;

/// <summary>A finger on its widget turns an object, which coasts on for a moment when it is let go.</summary>
public sealed class UIDragRotateObject : Component
{
    /// <summary>The share of the momentum that is lost in a millisecond, and the momentum at which it stands still.</summary>
    const float LossInMillisecond = 0.009f, Still = 0.0001f;
    const float MomentumFollows = 0.67f, Percent = 100, MillisecondsInSecond = 1000;

    public enum DragEffect { None, Momentum }

    Vector3 mMomentum;
    bool mPressed;

    public SceneObject? target { get; set; }
    public DragEffect dragEffect { get; set; } = DragEffect.Momentum;
    public float momentumAmount { get; set; } = 35;
    /// <summary>Degrees for each unit that the finger moves, across and up.</summary>
    public Vector3 dragMovement { get; set; } = new(1, 1, 0);
    public bool InverseRotation { get; set; }
    public bool RestrictX { get; set; }
    public bool RestrictY { get; set; }

    protected override void Created()
    {
        var pointer = Get<Widget>().Pointer;
        pointer.Pressed += _ => (mPressed, mMomentum) = (true, Vector3.Zero);
        pointer.Released += _ => mPressed = false;
        pointer.Dragged += OnDrag;
    }

    protected override void Disabled() => (mPressed, mMomentum) = (false, Vector3.Zero);

    protected override void LateFrame()
    {
        if (mMomentum.Length() < Still) return;
        var movement = Dampen();
        if (mPressed) return;
        Rotate(movement);
        Dampen();
    }

    void OnDrag(Drag drag)
    {
        if (!IsEnabled) return;
        var delta = new Vector3(drag.Moved.X, -drag.Moved.Y, 0) * dragMovement;
        if (dragEffect == DragEffect.Momentum) mMomentum += delta * (momentumAmount / Percent * MomentumFollows);
        Rotate(delta);
    }

    /// <summary>Slows the momentum down for one frame. Returns what it has lost, which is how far it has turned.</summary>
    Vector3 Dampen()
    {
        var lost = mMomentum * (1 - MathF.Pow(1 - LossInMillisecond, Clock.RealFrame * MillisecondsInSecond));
        mMomentum -= lost;
        return lost;
    }

    void Rotate(Vector3 delta)
    {
        if (!target.Exists()) return;
        var degrees = delta.X + delta.Y;
        var around = RestrictY ? 0 : InverseRotation ? degrees : -degrees;
        var turned = Turn.Degrees(0, around, 0) * target.LocalRotation * Turn.Degrees(RestrictX ? 0 : degrees, 0, 0);
        target.LocalRotation = Quaternion.Normalize(turned);
    }
}
