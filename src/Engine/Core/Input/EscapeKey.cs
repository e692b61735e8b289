namespace Engine;

/// <summary>Escape does one thing at a time: that of the component which claimed it last and is still enabled.</summary>
public static class EscapeKey
{
    static readonly List<(Component Owner, Action Act)> claims = [];

    /// <summary>The claim ends with its owner.</summary>
    public static void Claim(Component owner, Action act)
    {
        claims.RemoveAll(claim => claim.Owner.IsDestroyed || claim.Owner == owner);
        claims.Add((owner, act));
    }

    internal static void Deliver()
    {
        if (!Keyboard.WasPressed(Key.Escape)) return;
        var (owner, act) = claims.FindLast(claim => claim.Owner is { IsDestroyed: false, IsRunning: true });
        if (owner is not null) Log.Try(act, $"{owner}, Escape");
    }
}
