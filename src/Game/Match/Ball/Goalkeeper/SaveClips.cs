namespace Game.Match.Ball;

/// <summary>When the goalkeeper's hands are at the ball in each of his saves. His clips keep these times.</summary>
static class SaveClips
{
    /// <summary>Metres aside. Up to the first he catches standing, up to the second diving.
    /// From there on he parries, up to the third without a step.</summary>
    public const float MAX_DISTANCE_COGER_CENTR0 = 0.75f, MAX_DISTANCE_COGER_LATERAL = 1.75f, MAX_DISTANCE_DESPEJE_LATERAL = 3.5f;

    // Heights of the ball for which there are diving saves
    const float LOW_HEIGHT = 0.125f, MEDIUM_HEIGHT = 1.125f, HIGH_HEIGHT = 2.25f;

    /// <summary>A save for a ball at a height in metres: its seconds, and the part of them that pass until the touch.</summary>
    readonly record struct Save(float Height, float Duration, float Percentage)
    {
        public float EventTime => Duration * Percentage;
    }

    // At the ground, the knees, the waist (a long and a short one), the chest, the head, and jumping
    static readonly Save[] COGER_PARADO =
    [
        new(0.125f, 2.5f, 0.12f), new(0.5f, 2.5f, 0.12f), new(0.9f, 2.5f, 0.12f), new(0.9f, 1.233f, 0.2f),
        new(1.25f, 1.3f, 0.2f), new(1.75f, 1.5f, 0.2f), new(2.25f, 1.467f, 0.25f),
    ];

    // Low, middle and high. A short and a long catching dive take the same time.
    static readonly Save[] COGER = [new(LOW_HEIGHT, 2.133f, 0.19f), new(MEDIUM_HEIGHT, 2.333f, 0.19f), new(HIGH_HEIGHT, 2.367f, 0.19f)];
    static readonly Save[] DESPEJE_CORTO =
        [new(LOW_HEIGHT, 1.967f, 0.27f), new(MEDIUM_HEIGHT, 2.367f, 0.23f), new(HIGH_HEIGHT, 2.5f, 0.22f)];
    static readonly Save[] DESPEJE_LARGO =
        [new(LOW_HEIGHT, 2.167f, 0.3f), new(MEDIUM_HEIGHT, 2.433f, 0.26f), new(HIGH_HEIGHT, 2.667f, 0.24f)];

    public static float ContactSeconds(float aside, float height)
    {
        if (aside < MAX_DISTANCE_COGER_CENTR0) return ByHeight(COGER_PARADO, height);
        if (aside < MAX_DISTANCE_COGER_LATERAL) return ByHeight(COGER, height);
        var length = KMath.RemapClamped(aside, MAX_DISTANCE_COGER_LATERAL, MAX_DISTANCE_DESPEJE_LATERAL, 0, 1);
        return float.Lerp(ByHeight(DESPEJE_CORTO, height), ByHeight(DESPEJE_LARGO, height), length);
    }

    static float ByHeight(Save[] saves, float height)
    {
        var above = 1;
        while (above < saves.Length - 1 && height >= saves[above].Height) above++;
        var share = KMath.RemapClamped(height, saves[above - 1].Height, saves[above].Height, 0, 1);
        return float.Lerp(saves[above - 1].EventTime, saves[above].EventTime, share);
    }
}
