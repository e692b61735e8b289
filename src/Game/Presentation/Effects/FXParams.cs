namespace Game.Presentation;

/// <summary>One flight of icons. Lengths are in halves of the screen's height.</summary>
public sealed record FXParams(
    Vector3 start, Vector3 end, int ammount,
    float startRandomSpeed, float startVerticalSpeed = 0, float travelSpeed = 3.5f, float itemsPerSecond = 50,
    float finalScale = 1, float scaleReductionSpeed = 3, float delayScaleReduction = 0.35f,
    float startDelay = 0, float startScaleMultiplier = 1);
