namespace Engine;

/// <summary>Keys that mean something other than a letter.</summary>
public enum Key { Left, Right, Up, Down, Home, End, Backspace, Delete, Enter, Tab, Escape, F12 }

/// <summary>What is typed in this frame. The window tells it before the frame.</summary>
public static class Keyboard
{
    static readonly List<Key> pressed = [];

    /// <summary>Letters in the order typed, and text that was pasted.</summary>
    public static string Typed { get; private set; } = "";
    /// <summary>Keys that went down or repeat because they are held.</summary>
    public static IReadOnlyList<Key> Pressed => pressed;
    /// <summary>With it the cursor's keys select.</summary>
    public static bool IsShiftDown { get; private set; }

    public static bool WasPressed(Key key) => pressed.Contains(key);

    public static void Set(string typed, ReadOnlySpan<Key> keys, bool isShiftDown = false)
    {
        Typed = typed;
        IsShiftDown = isShiftDown;
        pressed.Clear();
        foreach (var key in keys) pressed.Add(key);
    }

    internal static void Clear() => Set("", []);
}
