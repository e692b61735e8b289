namespace Game.Characters;

/// <summary>The crowd and its flags wear the home team's colours.</summary>
public sealed partial class MaterialsMNG
{
    /// <summary>The supporters' shirts have been washed more often than the team's.</summary>
    const float CrowdSaturation = 0.8f, CrowdBrightness = 0.95f;
    /// <summary>A flag whose two colours are nearer than this would look plain.</summary>
    const float PlainFlagDistance = 0.2f;

    /// <summary>The home team's shorts: the second colour of flags that would look plain.</summary>
    SKColorF ColorC;

    public Material matCrowd { get; set; } = null!;
    public Material matFlags { get; set; } = null!;
    public Material matFlags2 { get; set; } = null!;
    public Material matSmallFlags { get; set; } = null!;
    public Material matFlagsCrowd { get; set; } = null!;
    public IReadOnlyList<Texture> TFlags { get; set; } = FlagPatterns.All;

    void DressSupporters(EquipoBase home)
    {
        matCrowd.SetColors(Faded(home.ColorLocal1), Faded(home.ColorLocal2));
        matFlags.SetColors(home.ColorLocal1, home.ColorLocal2);
        ColorC = home.ColorPantalon;
        SetupFlags();
    }

    static SKColorF Faded(SKColorF color)
    {
        var fresh = HSBColor.FromColor(color);
        return (fresh with { s = fresh.s * CrowdSaturation, b = fresh.b * CrowdBrightness }).ToColor();
    }

    /// <summary>Follows the shirt that the home team wears now.</summary>
    public void ConfigureCrowd(Encuentro encuentro)
    {
        var home = GlobalsOf(isFriend: encuentro.PlayerIsLocal());
        foreach (var material in new[] { matCrowd, matFlags, matFlagsCrowd }) material.SetColors(home.FirstColor, home.SecondColor);
    }

    /// <summary>Draws two different designs, and gives all flags the colours of the big one.</summary>
    public void SetupFlags()
    {
        var (design, otherDesign) = DrawTwoFlags();
        var first = matFlags.ColorA;
        var second = ColorSimilarity(first, matFlags.ColorB, PlainFlagDistance) ? ColorC : matFlags.ColorB;
        foreach (var flags in new[] { matFlags, matSmallFlags, matFlagsCrowd }) flags.SetColors(first, second);
        matFlags.Set("_MainTex", design);
        matFlagsCrowd.Set("_MainTex", design);
        matFlags2.TakeValues(matFlags);
        matFlags2.Set("_MainTex", otherDesign);
    }

    (Texture, Texture) DrawTwoFlags()
    {
        var first = Dice.Whole(0, TFlags.Count);
        var second = Math.Min(first + Dice.Whole(1, 3), TFlags.Count - 1);
        while (second == first && TFlags.Count > 1) second = Dice.Whole(0, TFlags.Count);
        return (TFlags[first], TFlags[second]);
    }
}
