namespace Game.Presentation;

/// <summary>What each level means for the picture.</summary>
public sealed partial class QualitySystem
{
    const int DenseScreen = 240, VeryDenseScreen = 300;

    public void ConfigureQuality(Quality quality, Mode mode)
    {
        Rendering.Smoothing = 0;
        Material.Globals.Set("ShowOffset", new Vector4(0, 0.2f, 0, 0));
        if (mode == Mode.InGame) ConfigureQualityInGame(quality);
        if (mode == Mode.Cinematic) ConfigureQualityCinematic(quality);
        Material.Globals.Set("LOD_BIAS", Rendering.DetailBias);
    }

    public void ConfigureQualityCinematic(Quality quality) => Apply(bones: 4, detailBias: 1.25f, finestDetail: 0, textureBias: -0.85f,
        ceiling: quality switch { <= Quality.Low => 350, <= Quality.Good => 360, _ => 370 }, smoothing: quality >= Quality.VeryHigh ? 2 : 0);

    public void ConfigureQualityInGame(Quality quality)
    {
        switch (quality)
        {
            case Quality.VeryLow: Apply(2, 0.5f, 1, -0.4f, 310, 0); break;
            case Quality.Low: Apply(2, 0.5f, 1, -0.5f, 320, 0); break;
            case Quality.Medium: Apply(2, 0.55f, 1, -0.75f, 330, 0); break;
            case Quality.Good: Apply(2, 0.7f, 0, -0.85f, 340, 0); break;
            case Quality.High: Apply(2, 0.85f, 0, -0.85f, 350, 0); break;
            case Quality.VeryHigh: Apply(2, 0.85f, 0, -0.85f, 350, 2); break;
            case Quality.Ultra: Apply(2, 1, 0, -0.85f, 370, 2); break;
        }
    }

    static void Apply(int bones, float detailBias, int finestDetail, float textureBias, int ceiling, int smoothing)
    {
        (Rendering.BonesForPoint, Rendering.DetailBias, Rendering.FinestDetail, Rendering.ShaderCeiling, Rendering.Smoothing) = (bones, detailBias, finestDetail, ceiling, smoothing);
        Material.Globals.Set("_MainTexBias", textureBias);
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

    float ResolutionFactor(Quality quality, int shorter)
    {
        const float Half = 0.5f, TwoThirds = 0.6666667f, ThreeQuarters = 0.75f;
        return quality switch
        {
            Quality.VeryLow => shorter is 768 or 800 or 1024 or 1080 or 1200 or 1600 ? Half : TwoThirds,
            Quality.Low => shorter is 540 or 768 or 900 or 1080 ? TwoThirds : ThreeQuarters,
            Quality.Medium or Quality.Good when dpi >= DenseScreen => shorter is >= 1200 or 720 or 800 ? ThreeQuarters : shorter is 768 or 1080 ? TwoThirds : 1,
            Quality.High or Quality.VeryHigh when dpi >= VeryDenseScreen => shorter >= 1200 ? ThreeQuarters : shorter == 1080 ? TwoThirds : 1,
            Quality.Ultra when shorter >= 1080 => TwoThirds,
            _ => 1,
        };
    }
}
