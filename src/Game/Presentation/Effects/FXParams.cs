namespace Game.Presentation;

/// <summary>One flight of icons. Speeds are in halves of the screen's height a second.</summary>
public sealed record FXParams(Vector3 start, Vector3 end, int ammount)
{
    public float startRandomSpeed { get; init; } = 0.5f;
    public float startVerticalSpeed { get; init; }
    public float travelSpeed { get; init; } = 3.5f;
    public float itemsPerSecond { get; init; } = 50;
    /// <summary>An icon shrinks until it has this scale.</summary>
    public float finalScale { get; init; } = 1;
    public float scaleReductionSpeed { get; init; } = 3;
    /// <summary>Seconds of flight before it begins to shrink.</summary>
    public float delayScaleReduction { get; init; } = 0.35f;
    /// <summary>Seconds before the first icon.</summary>
    public float startDelay { get; init; }
    public float startScaleMultiplier { get; init; } = 1;
}
