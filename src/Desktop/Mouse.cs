namespace Desktop;

/// <summary>The mouse as fingers. With Ctrl held a drag pinches: the second finger mirrors the first around the place where the drag began.</summary>
sealed class Mouse
{
    /// <summary>Half the distance between both fingers when a pinch begins, as a share of the window's height.</summary>
    const float PinchReach = 0.12f;

    Vector2 start;
    bool isPinching;

    public void Listen()
    {
        Touches.Wheel = GetMouseWheelMove();
        var place = GetMousePosition();
        // A press and release within one frame would be lost otherwise.
        var isDown = IsMouseButtonDown(MouseButton.Left) || IsMouseButtonPressed(MouseButton.Left);
        if (IsMouseButtonPressed(MouseButton.Left)) (start, isPinching) = (place, IsKeyDown(KeyboardKey.LeftControl) || IsKeyDown(KeyboardKey.RightControl));
        if (!isPinching) { Touches.Set(0, place, isDown); return; }
        var reach = new Vector2(0, PinchReach * Window.Size.Y) + (place - start);
        Touches.Set(0, start + reach, isDown);
        Touches.Set(1, start - reach, isDown);
        // Both need one more frame to go.
        if (!isDown && Touches.All.Count == 0) isPinching = false;
    }
}
