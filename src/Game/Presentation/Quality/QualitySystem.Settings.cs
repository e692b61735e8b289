namespace Game.Presentation;

/// <summary>What each level means for the picture.</summary>
public sealed partial class QualitySystem
{
    sealed record Effort(float DetailBias, int FinestDetail, int ShaderCeiling, float TextureBias, int Smoothing = 0);

    /// <summary>Pixels in an inch.</summary>
    const int DenseScreen = 240, VeryDenseScreen = 300;
    /// <summary>From some 60,000 triangles of bodies on, a processor that draws by itself needs twice as long for a full match.</summary>
    const float DetailInSoftware = 0.65f;
    const float Half = 0.5f, TwoThirds = 0.6666667f, ThreeQuarters = 0.75f;

    static readonly Dictionary<Quality, Effort> inGame = new()
    {
        [Quality.VeryLow] = new(DetailBias: 0.5f, FinestDetail: 1, ShaderCeiling: 310, TextureBias: -0.4f),
        [Quality.Low] = new(DetailBias: 0.5f, FinestDetail: 1, ShaderCeiling: 320, TextureBias: -0.5f),
        [Quality.Medium] = new(DetailBias: 0.55f, FinestDetail: 1, ShaderCeiling: 330, TextureBias: -0.75f),
        [Quality.Good] = new(DetailBias: 0.7f, FinestDetail: 0, ShaderCeiling: 340, TextureBias: -0.85f),
        [Quality.High] = new(DetailBias: 0.85f, FinestDetail: 0, ShaderCeiling: 350, TextureBias: -0.85f),
        [Quality.VeryHigh] = new(DetailBias: 0.85f, FinestDetail: 0, ShaderCeiling: 350, TextureBias: -0.85f, Smoothing: 2),
        [Quality.Ultra] = new(DetailBias: 1, FinestDetail: 0, ShaderCeiling: 370, TextureBias: -0.85f, Smoothing: 2),
    };

    public void ConfigureQuality(Quality quality, Mode mode)
    {
        Rendering.Smoothing = 0;
        Material.Globals.Set("ShowOffset", new Vector4(0, 0.2f, 0, 0));
        if (mode == Mode.InGame) ConfigureQualityInGame(quality);
        if (mode == Mode.Cinematic) ConfigureQualityCinematic(quality);
        Material.Globals.Set("LOD_BIAS", Rendering.DetailBias);
    }

    public void ConfigureQualityCinematic(Quality quality)
    {
        var ceiling = quality switch { <= Quality.Low => 350, <= Quality.Good => 360, _ => 370 };
        Apply(new(DetailBias: 1.25f, FinestDetail: 0, ceiling, TextureBias: -0.85f, inGame[quality].Smoothing), bones: 4);
    }

    public void ConfigureQualityInGame(Quality quality) => Apply(inGame[quality], bones: 2);

    static void Apply(Effort effort, int bones)
    {
        Rendering.BonesForPoint = bones;
        Rendering.DetailBias = effort.DetailBias * (Device.DrawsInSoftware ? DetailInSoftware : 1);
        Rendering.FinestDetail = effort.FinestDetail;
        Rendering.ShaderCeiling = effort.ShaderCeiling;
        Rendering.Smoothing = effort.Smoothing;
        Material.Globals.Set("_MainTexBias", effort.TextureBias);
    }

    /// <summary>Changes the size of the 3D picture, never that of the window.</summary>
    public void ConfigureResolution(Quality quality)
    {
        InitScreenStats();
        var shorter = Math.Min(screenWidth, screenHeight);
        var factor = ResolutionFactor(quality, shorter);
        if (factor < 1 && factor * shorter < MinScreenHeight) factor = (float)MinScreenHeight / shorter;
        Rendering.Resolution = factor;
        Debugger.Log(LogTag, $"Configured Resolution  {MathF.Round(screenWidth * factor)} x {MathF.Round(screenHeight * factor)}");
    }

    /// <param name="shorter">Pixels of the screen's shorter side.</param>
    float ResolutionFactor(Quality quality, int shorter) => (quality, shorter) switch
    {
        (Quality.VeryLow, 768 or 800 or 1024 or 1080 or 1200 or 1600) => Half,
        (Quality.VeryLow, _) => TwoThirds,
        (Quality.Low, 540 or 768 or 900 or 1080) => TwoThirds,
        (Quality.Low, _) => ThreeQuarters,
        (Quality.Medium or Quality.Good, >= 1200 or 720 or 800) when dpi >= DenseScreen => ThreeQuarters,
        (Quality.Medium or Quality.Good, 768 or 1080) when dpi >= DenseScreen => TwoThirds,
        (Quality.High or Quality.VeryHigh, >= 1200) when dpi >= VeryDenseScreen => ThreeQuarters,
        (Quality.High or Quality.VeryHigh, 1080) when dpi >= VeryDenseScreen => TwoThirds,
        (Quality.Ultra, >= 1080) => TwoThirds,
        _ => 1,
    };
}
