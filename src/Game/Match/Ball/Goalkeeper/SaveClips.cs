namespace Game.Match.Ball;

/// <summary>A goalkeeper's save: how long it takes, and at which part of it his hands are at the ball.</summary>
readonly record struct SaveClip(float DURATION, float PERCENTAGE)
{
    /// <summary>Seconds from the start until the hands are at the ball.</summary>
    public float EVENT_TIME => DURATION * PERCENTAGE;
}

/// <summary>All saves, by kind and height. The goalkeeper's clips keep these times.</summary>
static class SaveClips
{
    // Caught standing: at the ground, the knees, the waist, the chest, the head, jumping
    public static readonly SaveClip COGER_PARADO_BAJO = new(2.5f, 0.12f), COGER_PARADO_RODILLA = new(2.5f, 0.12f), COGER_PARADO_CINTURA = new(2.5f, 0.12f),
        COGER_PARADO_CINTURA2 = new(1.233f, 0.2f), COGER_PARADO_PECHO = new(1.3f, 0.2f), COGER_PARADO_CABEZA = new(1.5f, 0.2f), COGER_PARADO_SALTO = new(1.467f, 0.25f);

    // Caught in a short or long dive: low, middle, high
    public static readonly SaveClip COGER_CORTO_BAJO = new(2.133f, 0.19f), COGER_CORTO_MEDIO = new(2.333f, 0.19f), COGER_CORTO_ALTO = new(2.367f, 0.19f),
        COGER_LARGO_BAJO = new(2.133f, 0.19f), COGER_LARGO_MEDIO = new(2.333f, 0.19f), COGER_LARGO_ALTO = new(2.367f, 0.19f);

    // Parried in a short or long dive
    public static readonly SaveClip DESPEJE_CORTO_BAJO = new(1.967f, 0.27f), DESPEJE_CORTO_MEDIO = new(2.367f, 0.23f), DESPEJE_CORTO_ALTO = new(2.5f, 0.22f),
        DESPEJE_LARGO_BAJO = new(2.167f, 0.3f), DESPEJE_LARGO_MEDIO = new(2.433f, 0.26f), DESPEJE_LARGO_ALTO = new(2.667f, 0.24f);
}
