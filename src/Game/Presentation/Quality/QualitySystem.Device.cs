namespace Game.Presentation;

/// <summary>What the device is worth.</summary>
public sealed partial class QualitySystem
{
    const float PhoneScore = 8;

    /// <summary>The score of one fact about the device: the nearer to the high end, the faster it grows.</summary>
    static float Score(float fact, float low, float high, float weight) =>
        KMath.EasedLerp(0, weight, KMath.RemapClamped(fact, low, high, 0, 1), EasingType.SinIn);

    public float EvaluateAndroidDevice()
    {
        var score = 0f;
        Add("Processor Freq", Device.ProcessorMegahertz, Score(Device.ProcessorMegahertz, 600, 1800, 3));
        Add("Processor Count", Device.ProcessorCount, Score(Device.ProcessorMegahertz * Device.ProcessorCount, 1200, 7200, 2.5f));
        Add("System Memory Size", Device.MemoryMegabytes, Score(Device.MemoryMegabytes, 500, 3200, 2.5f));
        Add("VRAM", Device.GraphicsMegabytes, Score(Device.GraphicsMegabytes, 64, 512, 1));
        if (Device.HasModernGraphics) score++;
        Debugger.Log(LogTag, score);
        return score;

        void Add(string fact, int value, float points)
        {
            Debugger.Log(LogTag, $"{fact} -> {value}");
            score += points;
            Debugger.Log(LogTag, score);
        }
    }

    public float EvaluateIOSDevice() => PhoneScore;

    /// <summary>Notes the screen's size once, so that lowering the resolution twice does not add up.</summary>
    public void InitScreenStats()
    {
        if (screenHeight != -1) return;
        screenWidth = (int)Window.Size.X;
        screenHeight = (int)Window.Size.Y;
        dpi = Device.Density;
    }

    /// <summary>How much there is to draw, 1 to 6.5.</summary>
    public float PixelsNeed()
    {
        InitScreenStats();
        return Math.Clamp(KMath.RemapClamped(screenWidth * screenHeight * 0.001f, 200, 2300, 1, 10), 1, 6.5f);
    }

    public Quality CalculateRecommendedQuality()
    {
        DevicePower = EvaluateAndroidDevice();
        var demand = PixelsNeed();
        Debugger.Log(LogTag, $"Pixels: {demand}");
        return RecomendedQuality = KMath.RemapClamped(Math.Clamp(DevicePower * 1.66f - demand, -10, 10), -10, 10, 0, 10) switch
        {
            >= 9 => Quality.Ultra,
            > 8 => Quality.VeryHigh,
            > 7 => Quality.High,
            >= 5.75f => Quality.Good,
            >= 4 => Quality.Medium,
            > 2 => Quality.Low,
            _ => Quality.VeryLow,
        };
    }
}
