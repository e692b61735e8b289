namespace Game.Minigames;

/// <summary>A racehorse's looks and stride. It only follows the ground that the horse covers; the shader "horse" moves the legs.</summary>
public sealed class Gallop : Component
{
    const float StrideMetres = 4.3f, SecondsToFullStride = 0.3f, DustPerSecond = 26;

    [Child("Dust")] readonly Particles dust = null!;

    Material look = null!;
    float lastX, stride, effort;

    public int Number { get; set; }
    public SKColor Coat { get; set; }
    public SKColor Hair { get; set; }
    /// <summary>A white face and white socks.</summary>
    public bool HasBlaze { get; set; }
    /// <summary>The jockey's two colours, which the saddlecloth and its number have too.</summary>
    public SKColor Silks { get; set; }
    public SKColor Trim { get; set; }

    protected override void Created()
    {
        look = Get<Model>().OwnMaterial();
        look.Set("_Number", Number);
        look.Set("_Coat", Coat);
        look.Set("_Hair", Hair);
        look.Set("_Blaze", HasBlaze ? 1 : 0);
        look.Set("_Silks", Silks);
        look.Set("_Trim", Trim);
        (lastX, stride) = (Object.Position.X, Dice.ForShow.Fraction());
    }

    protected override void LateFrame()
    {
        var covered = Object.Position.X - lastX;
        lastX += covered;
        effort = covered > 0.0001f ? Math.Min(1, effort + Clock.Frame / SecondsToFullStride) : 0;
        if (effort > 0) stride = (stride + covered / StrideMetres) % 1;
        look.Set("_Gait", new Vector2(stride, effort));
        dust.Rate = effort * DustPerSecond;
    }
}
