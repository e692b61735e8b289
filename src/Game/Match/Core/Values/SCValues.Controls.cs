namespace Game.Match.Core;

/// <summary>
/// How footballers bring the ball under control: one animation for each height of the ball and each angle that it comes from.
/// </summary>
public static partial class SCValues
{
    const string LogTag = "ANIMATIONS";

    // LENGTH is the animation's length in seconds and PERCENTAGE the part of it after which the ball is touched.
    // OFFSET is where the footballer stands at the touch, seen from the ball's place on the ground and in his own frame:
    // x sideways (mirrored for the other side), z along his facing.
    // RASO is a ball on the ground, RODILLA at the knee, CINTURA at the waist, PECHO at the chest, SALTO with a jump.
    public const float RASO_0_LENGTH = 0.567f, RASO_0_PERCENTAGE = 0.34f, RASO_0_EVENT_TIME = RASO_0_LENGTH * RASO_0_PERCENTAGE;
    public static readonly Vector3 RASO_0_OFFSET = new(0, 0, -0.5804f);
    public const float RASO_90_LENGTH = 0.8f, RASO_90_PERCENTAGE = 0.25f, RASO_90_EVENT_TIME = RASO_90_LENGTH * RASO_90_PERCENTAGE;
    public static readonly Vector3 RASO_90_OFFSET = new(-0.0981f, 0, -0.0214f);
    public const float RASO_180_LENGTH = 0.767f, RASO_180_PERCENTAGE = 0.26f, RASO_180_EVENT_TIME = RASO_180_LENGTH * RASO_180_PERCENTAGE;
    public static readonly Vector3 RASO_180_OFFSET = new(-0.4656f, 0, -0.2434f);

    public const float RODILLA_0_LENGTH = 0.667f, RODILLA_0_PERCENTAGE = 0.3f,
        RODILLA_0_EVENT_TIME = RODILLA_0_LENGTH * RODILLA_0_PERCENTAGE;
    public static readonly Vector3 RODILLA_0_OFFSET = new(0, 0, -0.333f);
    public const float RODILLA_90_LENGTH = 0.8f, RODILLA_90_PERCENTAGE = 0.27f,
        RODILLA_90_EVENT_TIME = RODILLA_90_LENGTH * RODILLA_90_PERCENTAGE;
    public static readonly Vector3 RODILLA_90_OFFSET = new(-0.0981f, 0, -0.1224f);
    public const float RODILLA_180_LENGTH = 0.8f, RODILLA_180_PERCENTAGE = 0.26f,
        RODILLA_180_EVENT_TIME = RODILLA_180_LENGTH * RODILLA_180_PERCENTAGE;
    public static readonly Vector3 RODILLA_180_OFFSET = new(-0.4656f, 0, -0.2434f);

    public const float CINTURA_0_LENGTH = 0.833f, CINTURA_0_PERCENTAGE = 0.24f,
        CINTURA_0_EVENT_TIME = CINTURA_0_LENGTH * CINTURA_0_PERCENTAGE;
    public static readonly Vector3 CINTURA_0_OFFSET = new(0, 0, -0.33972f);
    public const float CINTURA_90_LENGTH = 0.833f, CINTURA_90_PERCENTAGE = 0.24f,
        CINTURA_90_EVENT_TIME = CINTURA_90_LENGTH * CINTURA_90_PERCENTAGE;
    public static readonly Vector3 CINTURA_90_OFFSET = new(-0.1307f, 0, -0.3038f);
    public const float CINTURA_180_LENGTH = 0.833f, CINTURA_180_PERCENTAGE = 0.24f,
        CINTURA_180_EVENT_TIME = CINTURA_180_LENGTH * CINTURA_180_PERCENTAGE;
    public static readonly Vector3 CINTURA_180_OFFSET = new(-0.3991f, 0, -0.0645f);

    public const float CINTURA_SALTO_0_LENGTH = 0.833f, CINTURA_SALTO_0_PERCENTAGE = 0.28f,
        CINTURA_SALTO_0_EVENT_TIME = CINTURA_SALTO_0_LENGTH * CINTURA_SALTO_0_PERCENTAGE;
    public static readonly Vector3 CINTURA_SALTO_0_OFFSET = new(0, 0, -0.33972f);
    public const float CINTURA_SALTO_90_LENGTH = 0.833f, CINTURA_SALTO_90_PERCENTAGE = 0.26f,
        CINTURA_SALTO_90_EVENT_TIME = CINTURA_SALTO_90_LENGTH * CINTURA_SALTO_90_PERCENTAGE;
    public static readonly Vector3 CINTURA_SALTO_90_OFFSET = new(-0.1307f, 0, -0.3038f);
    public const float CINTURA_SALTO_180_LENGTH = 0.967f, CINTURA_SALTO_180_PERCENTAGE = 0.24f,
        CINTURA_SALTO_180_EVENT_TIME = CINTURA_SALTO_180_LENGTH * CINTURA_SALTO_180_PERCENTAGE;
    public static readonly Vector3 CINTURA_SALTO_180_OFFSET = new(-0.3991f, 0, -0.0645f);

    public const float PECHO_0_LENGTH = 0.767f, PECHO_0_PERCENTAGE = 0.3f, PECHO_0_EVENT_TIME = PECHO_0_LENGTH * PECHO_0_PERCENTAGE;
    public static readonly Vector3 PECHO_0_OFFSET = new(0, 0, -0.1578f);
    public const float PECHO_90_LENGTH = 0.8f, PECHO_90_PERCENTAGE = 0.37f, PECHO_90_EVENT_TIME = PECHO_90_LENGTH * PECHO_90_PERCENTAGE;
    public static readonly Vector3 PECHO_90_OFFSET = new(-0.144f, 0, -0.1097f);
    public const float PECHO_180_LENGTH = 0.967f, PECHO_180_PERCENTAGE = 0.34f,
        PECHO_180_EVENT_TIME = PECHO_180_LENGTH * PECHO_180_PERCENTAGE;
    public static readonly Vector3 PECHO_180_OFFSET = new(-0.1097f, 0, -0.0739f);

    public const float PECHO_SALTO_0_LENGTH = 0.8f, PECHO_SALTO_0_PERCENTAGE = 0.33f,
        PECHO_SALTO_0_EVENT_TIME = PECHO_SALTO_0_LENGTH * PECHO_SALTO_0_PERCENTAGE;
    public static readonly Vector3 PECHO_SALTO_0_OFFSET = new(0, 0, -0.106f);
    public const float PECHO_SALTO_90_LENGTH = 0.867f, PECHO_SALTO_90_PERCENTAGE = 0.34f,
        PECHO_SALTO_90_EVENT_TIME = PECHO_SALTO_90_LENGTH * PECHO_SALTO_90_PERCENTAGE;
    public static readonly Vector3 PECHO_SALTO_90_OFFSET = new(-0.144f, 0, -0.1097f);
    public const float PECHO_SALTO_180_LENGTH = 0.967f, PECHO_SALTO_180_PERCENTAGE = 0.33f,
        PECHO_SALTO_180_EVENT_TIME = PECHO_SALTO_180_LENGTH * PECHO_SALTO_180_PERCENTAGE;
    public static readonly Vector3 PECHO_SALTO_180_OFFSET = new(-0.1884f, 0, -0.002f);

    // Running onto the ball, and waiting for it.
    public const float RASO_90_CHASING_LENGTH = 0.633f, RASO_90_CHASING_PERCENTAGE = 0.31f,
        RASO_90_CHASING_EVENT_TIME = RASO_90_CHASING_LENGTH * RASO_90_CHASING_PERCENTAGE;
    public static readonly Vector3 RASO_90_CHASING_OFFSET = new(-0.3342f, 0, -0.4857f);
    public const float RASO_180_CHASING_LENGTH = 0.567f, RASO_180_CHASING_PERCENTAGE = 0.33f,
        RASO_180_CHASING_EVENT_TIME = RASO_180_CHASING_LENGTH * RASO_180_CHASING_PERCENTAGE;
    public static readonly Vector3 RASO_180_CHASING_OFFSET = new(-0.4966f, 0, -0.0521f);
    public const float RASO_90_WAITING_LENGTH = 0.833f, RASO_90_WAITING_PERCENTAGE = 0.2f,
        RASO_90_WAITING_EVENT_TIME = RASO_90_WAITING_LENGTH * RASO_90_WAITING_PERCENTAGE;
    public static readonly Vector3 RASO_90_WAITING_OFFSET = new(0.0508f, 0, 0.1227f);
    public const float RASO_180_WAITING_LENGTH = 0.9f, RASO_180_WAITING_PERCENTAGE = 0.2f,
        RASO_180_WAITING_EVENT_TIME = RASO_180_WAITING_LENGTH * RASO_180_WAITING_PERCENTAGE;
    public static readonly Vector3 RASO_180_WAITING_OFFSET = new(0.1227f, 0, -0.0508f);

    public static readonly float[] CONTROL_HEIGHTS = [0, 0.55f, 1, 1.2f, 1.5f, 1.8f];
    public static readonly float[] CONTROL_ANGLES = [0, 90, 180];

    /// <summary>Seconds until the touch: a row for each angle, a column for each height.</summary>
    public static readonly float[,] CONTROL_EVENT_BLEND_MATRIX =
    {
        { RASO_0_EVENT_TIME, RODILLA_0_EVENT_TIME, CINTURA_0_EVENT_TIME, CINTURA_SALTO_0_EVENT_TIME, PECHO_0_EVENT_TIME,
            PECHO_SALTO_0_EVENT_TIME },
        { RASO_90_EVENT_TIME, RODILLA_90_EVENT_TIME, CINTURA_90_EVENT_TIME, CINTURA_SALTO_90_EVENT_TIME, PECHO_90_EVENT_TIME,
            PECHO_SALTO_90_EVENT_TIME },
        { RASO_180_EVENT_TIME, RODILLA_180_EVENT_TIME, CINTURA_180_EVENT_TIME, CINTURA_SALTO_180_EVENT_TIME, PECHO_180_EVENT_TIME,
            PECHO_SALTO_180_EVENT_TIME },
    };

    public static readonly Vector3[,] CONTROL_OFFSET_BLEND_MATRIX =
    {
        { RASO_0_OFFSET, RODILLA_0_OFFSET, CINTURA_0_OFFSET, CINTURA_SALTO_0_OFFSET, PECHO_0_OFFSET, PECHO_SALTO_0_OFFSET },
        { RASO_90_OFFSET, RODILLA_90_OFFSET, CINTURA_90_OFFSET, CINTURA_SALTO_90_OFFSET, PECHO_90_OFFSET, PECHO_SALTO_90_OFFSET },
        { RASO_180_OFFSET, RODILLA_180_OFFSET, CINTURA_180_OFFSET, CINTURA_SALTO_180_OFFSET, PECHO_180_OFFSET, PECHO_SALTO_180_OFFSET },
    };

    public static float GetControlAnimationDuration(float height, float angleDiff) => 1;

    /// <summary>
    /// Seconds from the start of the animation to the touch, for a ball at a height that comes from an angle to his facing.
    /// </summary>
    public static float GetControlDelay(float height, float angleDiff, Agent.BallControlMode mode)
    {
        Debugger.Log(LogTag, $"GetControlDelay (height: {height}, angle: {angleDiff}, mode: {mode})");
        var angle = MathF.Abs(angleDiff);
        if (mode == Agent.BallControlMode.CHASING_BALL)
            return angle < 90
                ? Blend(RASO_0_EVENT_TIME, RASO_90_CHASING_EVENT_TIME, angle / 90)
                : Blend(RASO_90_CHASING_EVENT_TIME, RASO_180_CHASING_EVENT_TIME, (angle - 90) / 90);
        if (mode == Agent.BallControlMode.WAITING_BALL)
            return Blend(RASO_90_WAITING_EVENT_TIME, RASO_180_WAITING_EVENT_TIME, (angle - 90) / 90);
        var (row, turned) = Between(CONTROL_ANGLES, angle);
        var (column, raised) = Between(CONTROL_HEIGHTS, height);
        var low = Blend(CONTROL_EVENT_BLEND_MATRIX[row - 1, column - 1], CONTROL_EVENT_BLEND_MATRIX[row, column - 1], turned);
        var high = Blend(CONTROL_EVENT_BLEND_MATRIX[row - 1, column], CONTROL_EVENT_BLEND_MATRIX[row, column], turned);
        var delay = Blend(low, high, raised);
        Debugger.Log(LogTag, $"controlDelay {delay}");
        return delay;
    }

    /// <summary>Where he must stand at the touch, seen from the ball's place on the ground and in his own frame.</summary>
    public static Vector3 GetControlOffset(float height, float angleDiff, Agent.BallControlMode mode)
    {
        Debugger.Log(LogTag, $"GetControlOffset (height: {height}, angle: {angleDiff}, mode: {mode})");
        var offset = ControlOffset(height, MathF.Abs(angleDiff), mode);
        return angleDiff < 0 ? Mirrored(offset) : offset;
    }

    static Vector3 ControlOffset(float height, float angle, Agent.BallControlMode mode)
    {
        if (mode == Agent.BallControlMode.CHASING_BALL)
            return angle < 90
                ? Blend(RASO_0_OFFSET, RASO_90_CHASING_OFFSET, angle / 90)
                : Blend(RASO_90_CHASING_OFFSET, RASO_180_CHASING_OFFSET, (angle - 90) / 90);
        if (mode == Agent.BallControlMode.WAITING_BALL) return Blend(RASO_90_WAITING_OFFSET, RASO_180_WAITING_OFFSET, (angle - 90) / 90);
        var (row, turned) = Between(CONTROL_ANGLES, angle);
        var (column, raised) = Between(CONTROL_HEIGHTS, height);
        var low = Blend(CONTROL_OFFSET_BLEND_MATRIX[row - 1, column - 1], CONTROL_OFFSET_BLEND_MATRIX[row, column - 1], turned);
        var high = Blend(CONTROL_OFFSET_BLEND_MATRIX[row - 1, column], CONTROL_OFFSET_BLEND_MATRIX[row, column], turned);
        var offset = Blend(low, high, raised);
        Debugger.Log(LogTag, $"controlOffset ({offset.X:0.0000}, {offset.Y:0.0000}, {offset.Z:0.0000})");
        return offset;
    }

    /// <summary>
    /// The index of the first stop above a value, and the share of the way to it. Values outside the stops are clamped.
    /// </summary>
    static (int Upper, float Part) Between(float[] stops, float value)
    {
        value = Math.Clamp(value, stops[0], stops[^1]);
        var upper = 1;
        while (value > stops[upper]) upper++;
        return (upper, (value - stops[upper - 1]) / (stops[upper] - stops[upper - 1]));
    }
}
