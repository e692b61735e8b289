namespace Engine;

/// <summary>Escape does one thing at a time: that of the thing which claimed it last and is still active.</summary>
public static class EscapeKey
{
    static readonly List<(SceneObject Owner, Action Act)> claims = [];

    /// <summary>The claim ends with its owner.</summary>
    public static void Claim(SceneObject owner, Action act)
    {
        claims.RemoveAll(claim => claim.Owner.IsDestroyed || claim.Owner == owner);
        claims.Add((owner, act));
    }

    internal static void Deliver()
    {
        if (!Keyboard.WasPressed(Key.Escape)) return;
        var (owner, act) = claims.FindLast(claim => claim.Owner is { IsDestroyed: false, ActiveInHierarchy: true });
        if (owner is not null) Log.Try(act, $"{owner}, Escape");
    }
}
