namespace Desktop;

/// <summary>The mouse as fingers. With Ctrl held a drag pinches: the second finger mirrors the first around the drag's start.</summary>
sealed class Mouse
{
    /// <summary>Half the distance between both fingers when a pinch begins, as a share of the window's height.</summary>
    const float PinchReach = 0.12f;

    readonly Presses presses = new();
    Vector2 start;
    bool isDown, isPinching;

    static bool IsCtrlDown => IsKeyDown(KeyboardKey.LeftControl) || IsKeyDown(KeyboardKey.RightControl);

    public void Listen()
    {
        var place = Touches.Pointer = GetMousePosition();
        Touches.Wheel = GetMouseWheelMove();
        presses.Listen();
        // However short a click was, its finger is down for one frame and up for one.
        if (isDown) isDown = IsMouseButtonDown(MouseButton.Left) && !presses.IsWaiting;
        else if (presses.TakeOne()) Press(place);
        var reach = new Vector2(0, PinchReach * Window.Size.Y) + (place - start);
        Touches.Set(0, isPinching ? start + reach : place, isDown);
        Touches.Set(1, start - reach, isDown && isPinching);
    }

    void Press(Vector2 place)
    {
        isDown = true;
        start = place;
        isPinching = IsCtrlDown && Touches.TakesSeveral;
    }
}
