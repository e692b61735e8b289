using System.Text;

namespace Desktop;

/// <summary>Tells the game what is typed.</summary>
static class Typing
{
    static readonly (KeyboardKey Key, Key Means)[] keys =
    [
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Escape, Key.Escape),
    ];
    static readonly StringBuilder typed = new();
    static readonly List<Key> pressed = [];

    public static void Listen()
    {
        typed.Clear();
        pressed.Clear();
        for (int letter; (letter = GetCharPressed()) != 0;) typed.Append(new Rune(letter));
        if (IsKeyPressed(KeyboardKey.V) && (IsKeyDown(KeyboardKey.LeftControl) || IsKeyDown(KeyboardKey.LeftSuper))) typed.Append(GetClipboardText_());
        foreach (var (key, means) in keys) if (IsKeyPressed(key) || IsKeyPressedRepeat(key)) pressed.Add(means);
        Keyboard.Set(typed.Length == 0 ? "" : typed.ToString(), System.Runtime.InteropServices.CollectionsMarshal.AsSpan(pressed), IsKeyDown(KeyboardKey.LeftShift) || IsKeyDown(KeyboardKey.RightShift));
    }
}
