namespace Engine;

/// <summary>Escape does one thing at a time: that of the thing which claimed it last and is still active.</summary>
public static class EscapeKey
{
    static readonly Claims claims = new("Escape");

    /// <summary>It was pressed, and nobody who has claimed it had a use for it.</summary>
    public static bool IsLeft { get; private set; }

    internal static float PressedAt { get; private set; } = float.NegativeInfinity;

    [OnRestart]
    static void Forget() => PressedAt = float.NegativeInfinity;

    /// <summary>The claim ends with its owner.</summary>
    public static void Claim(SceneObject owner, Action act) => ClaimIfOfUse(owner, () =>
    {
        act();
        return true;
    });

    /// <param name="act">Answers whether it had a use for the key.</param>
    public static void ClaimIfOfUse(SceneObject owner, Func<bool> act) => claims.Add(owner, act);

    internal static void Deliver()
    {
        var isPressed = Keyboard.WasPressed(Key.Escape);
        if (isPressed) PressedAt = Clock.Watched;
        IsLeft = isPressed && !claims.Offer();
    }
}
