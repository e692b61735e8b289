namespace Game.Tutorial;

/// <summary>A hand that shows a gesture over and over, on real time. The middle of its widget is the fingertip.</summary>
public sealed class TutorialHand : Component
{
    public enum Gesture { None, Multitap, Slice, Tap, Push }

    const float TapSeconds = 0.22f, SingleTapSeconds = 1, SliceSeconds = 0.9f, PushSeconds = 1.6f, LiftSeconds = 0.07f;
    /// <summary>Units to each side of a slice, and of a push upwards.</summary>
    const float SliceReach = 110, PushReach = 300;
    /// <summary>How large a lifted hand is.</summary>
    const float LiftedScale = 1.18f;

    [Child("Hand")] readonly Widget hand = null!;
    [Child("Touch")] readonly Widget touch = null!;

    /// <summary>0 on the glass, 1 above it.</summary>
    float lift = 1;

    /// <summary>Without one, somebody else presses and moves it.</summary>
    public Gesture Shows { get; set; }
    public bool IsPressed { get; set; }

    /// <summary>Puts the fingertip on a pixel of the window.</summary>
    public void PointAt(Vector2 pixel) => Object.Position = new(pixel / hand.Root!.Scale, 0);

    protected override void LateFrame()
    {
        if (Shows == Gesture.Multitap) IsPressed = Clock.Real % TapSeconds < TapSeconds / 2;
        if (Shows == Gesture.Tap) IsPressed = Clock.Real % SingleTapSeconds < TapSeconds;
        if (Shows == Gesture.Slice) Slice(Clock.Real % SliceSeconds / SliceSeconds);
        if (Shows == Gesture.Push) Push(Clock.Real % PushSeconds / PushSeconds);
        lift = Math.Clamp(lift + (IsPressed ? -Clock.RealFrame : Clock.RealFrame) / LiftSeconds, 0, 1);
        hand.Scale = new(float.Lerp(1, LiftedScale, lift));
        touch.Alpha = 1 - lift;
    }

    void Slice(float share)
    {
        IsPressed = true;
        Object.LocalPosition = new(SliceReach * MathF.Sin(share * MathF.Tau), 0, 0);
    }

    void Push(float share)
    {
        const float Pressed = 0.15f, Lifted = 0.8f;
        IsPressed = share < Lifted;
        Object.LocalPosition = new(0, PushReach * Math.Clamp((share - Pressed) / (Lifted - Pressed), 0, 1), 0);
    }
}
