namespace Game.Presentation;

/// <summary>Moves its object between two places.</summary>
public sealed class KTweenPosition : KTweenBase
{
    public Vector3 From, To;
    /// <summary>The places are beside the object as it stands at the start.</summary>
    public bool Relative = true;
    public bool IsLocal;

    bool isPlaced;

    public override void Init()
    {
        // Only once: from then on they are places in the world, also when a second play begins.
        if (Relative && !isPlaced)
        {
            From = KMath.TransformPointUnscaled(Object, From);
            To = KMath.TransformPointUnscaled(Object, To);
            isPlaced = true;
        }
        base.Init();
    }

    protected override void ExecuteTween(float lerpDelta)
    {
        var place = From + (To - From) * lerpDelta;
        if (IsLocal) Object.LocalPosition = place;
        else Object.Position = place;
    }

    /// <summary>Unlike in the other tweens, 0 is the end here and 1 the start.</summary>
    public override void GoTo(float delta)
    {
        var (start, end) = Relative ? (KMath.TransformPointUnscaled(Object, From), KMath.TransformPointUnscaled(Object, To)) : (From, To);
        Object.Position = end + (start - end) * GetEasedDelta(0, 1, delta);
    }
}
