using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The mouse as fingers. With Ctrl held a drag pinches: the second finger mirrors the first around the drag's start.</summary>
sealed class Mouse
{
    /// <summary>Half the distance between both fingers when a pinch begins, as a share of the window's height.</summary>
    const float PinchReach = 0.12f;

    readonly PointerTrack track = new();
    readonly List<Vector2> passed = [];
    Vector2 start, place;
    bool isDown, isPinching, showsHand;

    static bool IsCtrlDown => IsKeyDown(KeyboardKey.LeftControl) || IsKeyDown(KeyboardKey.RightControl);

    public void Listen()
    {
        Touches.Pointer = Points.MouseInPixels;
        Touches.Wheel = GetMouseWheelMove();
        ShowHand(Hover.IsOnClickable);
        track.Listen();
        passed.Clear();
        // However short a click was, its finger is down for one frame and up for one.
        if (isDown) Drag();
        else if (track.TryTake(out var press)) Press(press.Place);
        var reach = new Vector2(0, PinchReach * Window.Size.Y) + (place - start);
        if (isPinching) Touches.Set(0, start + reach, isDown);
        else Touches.Set(0, place, isDown, CollectionsMarshal.AsSpan(passed));
        Touches.Set(1, start - reach, isDown && isPinching);
    }

    void ShowHand(bool shows)
    {
        if (shows != showsHand) SetMouseCursor(shows ? Raylib_cs.MouseCursor.PointingHand : Raylib_cs.MouseCursor.Default);
        showsHand = shows;
    }

    void Press(Vector2 at)
    {
        isDown = true;
        start = place = at;
        isPinching = IsCtrlDown && Touches.TakesSeveral;
    }

    void Drag()
    {
        while (isDown && track.TryTake(out var mark))
        {
            passed.Add(place);
            place = mark.Place;
            isDown = mark.Deed != PointerTrack.Deed.Release;
        }
    }
}
