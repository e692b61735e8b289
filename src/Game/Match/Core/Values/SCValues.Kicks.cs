namespace Game.Match.Core;

/// <summary>When and where footballers strike the ball. Offsets place the footballer, seen from the ball, in his own frame.</summary>
public static partial class SCValues
{
    // Shots, and passes that blend from short to long with their power
    public const float SHOOT_01_EVENT_TIME = 0.272f, SHOOT_02_EVENT_TIME = 0.329f;
    public const float SHORT_PASS_01_LENGTH = 0.733f, SHORT_PASS_01_PERCENTAGE = 0.26f,
        SHORT_PASS_01_EVENT_TIME = SHORT_PASS_01_LENGTH * SHORT_PASS_01_PERCENTAGE;
    public const float LONG_PASS_01_LENGTH = 0.767f, LONG_PASS_01_PERCENTAGE = 0.3f,
        LONG_PASS_01_EVENT_TIME = LONG_PASS_01_LENGTH * LONG_PASS_01_PERCENTAGE;
    public const float SHORT_PASS_02_LENGTH = 0.733f, SHORT_PASS_02_PERCENTAGE = 0.24f,
        SHORT_PASS_02_EVENT_TIME = SHORT_PASS_02_LENGTH * SHORT_PASS_02_PERCENTAGE;
    public const float LONG_PASS_02_LENGTH = 0.733f, LONG_PASS_02_PERCENTAGE = 0.4f,
        LONG_PASS_02_EVENT_TIME = LONG_PASS_02_LENGTH * LONG_PASS_02_PERCENTAGE;
    public const float CROSSING_PASS_01_TIME = 0.287f, CROSSING_PASS_02_TIME = 0.4107f;

    public static readonly Vector3
        SHOOT_01_OFFSET = new(-0.35f, 0, -0.275f), SHOOT_02_OFFSET = new(-0.475f, 0, -0.3f),
        SHORT_PASS_01_OFFSET = new(-0.256f, 0, -0.539f), LONG_PASS_01_OFFSET = new(-0.325f, 0, -0.25f),
        SHORT_PASS_02_OFFSET = new(-0.17f, 0, -0.55f), LONG_PASS_02_OFFSET = new(-0.256f, 0, -0.407f),
        CROSSING_PASS_01_OFFSET = new(0, 0, -0.4f), CROSSING_PASS_02_OFFSET = new(0, 0, -0.4f);

    // Balls struck first time
    public const float VOLEY_SHOOT_TIME = 0.5f, HEAD_SHOOT_TIME = 0.49f, HEAD_SHOOT_JUMPING_TIME = 0.4f, CHILENA_SHOOT_TIME = 0.72f;
    public const float HEADSHOOT_Y_OFFSET = 1.7f, HEADSHOOT_JUMPING_Y_OFFSET = 2.1f, CHILENA_Y_OFFSET = 1.8f;
    public static readonly Vector3
        OFFSET_LEFT_VOLEY = new(1.175f, 0, 0.15f), OFFSET_RIGHT_VOLEY = new(-1.175f, 0, 0.15f),
        OFFSET_HEADSHOOT = new(0, 0, -0.5f), OFFSET_HEADSHOOT_JUMPING = new(0.066f, 0, -0.48f), OFFSET_CHILENA = new(-0.23f, 0, 0.36f);

    // Set pieces: the start of each run-up. One is chosen by chance.
    public static readonly Vector3
        FREEKICK_01_OFFSET = new(-1.425f, 0, -2.06f), FREEKICK_02_OFFSET = new(-2.2f, 0, -3.85f),
            FREEKICK_03_OFFSET = new(0.1f, 0, -3.525f),
        CORNER_01_OFFSET = new(-0.3f, 0, -2.32f), CORNER_02_OFFSET = new(0.05f, 0, -1.6f),
        PENALTY_01_OFFSET = new(-0.19f, 0, -4.35f), PENALTY_02_OFFSET = new(-0.05f, 0, -4.7f), PENALTY_03_OFFSET = new(-0.1f, 0, -3.87f);
    public static readonly Vector3[]
        FREEKICK_OFFSET = [FREEKICK_01_OFFSET, FREEKICK_02_OFFSET, FREEKICK_03_OFFSET],
        CORNER_OFFSET = [CORNER_01_OFFSET, CORNER_02_OFFSET],
        PENALTY_OFFSET = [PENALTY_01_OFFSET, PENALTY_02_OFFSET, PENALTY_03_OFFSET];
    public static readonly Vector3 TRAINING_SPECIAL_OFFSET = new(-0.125f, 0, -1.5f);
    public const float TRAINING_SPECIAL_EVENT_TIME = 0.81f;

    /// <summary>Seconds from the start of a kick until the foot meets the ball.</summary>
    public static float GetShootDelay(int shootVariation, float shootPower) => shootVariation switch
    {
        0 => SHOOT_01_EVENT_TIME,
        1 => SHOOT_02_EVENT_TIME,
        2 => Blend(SHORT_PASS_01_EVENT_TIME, LONG_PASS_01_EVENT_TIME, shootPower),
        3 => Blend(SHORT_PASS_02_EVENT_TIME, LONG_PASS_02_EVENT_TIME, shootPower),
        4 => CROSSING_PASS_01_TIME,
        5 => CROSSING_PASS_02_TIME,
        _ => 0,
    };

    /// <summary>Where the footballer stands when his foot meets the ball.</summary>
    public static Vector3 GetShootOffset(int shootVariation, float shootPower, bool mirror)
    {
        var offset = shootVariation switch
        {
            0 => SHOOT_01_OFFSET,
            1 => SHOOT_02_OFFSET,
            2 => Blend(SHORT_PASS_01_OFFSET, LONG_PASS_01_OFFSET, shootPower),
            3 => Blend(SHORT_PASS_02_OFFSET, LONG_PASS_02_OFFSET, shootPower),
            4 => CROSSING_PASS_01_OFFSET,
            5 => CROSSING_PASS_02_OFFSET,
            _ => default,
        };
        return mirror ? Mirrored(offset) : offset;
    }

    static Vector3 Mirrored(Vector3 offset) => offset with { X = -offset.X };
    static float Blend(float from, float to, float part) => float.Lerp(from, to, Math.Clamp(part, 0, 1));
    static Vector3 Blend(Vector3 from, Vector3 to, float part) => Vector3.Lerp(from, to, Math.Clamp(part, 0, 1));
}
