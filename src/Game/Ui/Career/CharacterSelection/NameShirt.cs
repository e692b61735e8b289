namespace Game.Ui.Career;

/// <summary>The shirt on its stand, in the colours of the chosen nation, on which the typed name appears.</summary>
public sealed class NameShirt : Component
{
    public Model Cloth = null!, PlayerNameMesh = null!;

    static NameGen_LS Names => NameGen_LS.Instance;

    protected override void Started()
    {
        var number = BackNameGenerator.BlankTexture();
        number.Repaint(BackNameGenerator.Of("", PlayerMNG.FirstShirtNumber).Paint);
        Cloth.OwnMaterial().Set("_NameTex", number);
        PlayerNameMesh.OwnMaterial().Set("_MainTex", Names.NameGen_IntroPlayer.TargetTexture);
    }

    /// <summary>Dresses the shirt in a nation's colours. The footballers change too, for all wear the kit of the user's side.</summary>
    public static void Wear(EquipoBase nation)
    {
        var second = nation.ColorLocal2;
        var paler = new SKColorF(ToGamma(second.Red), ToGamma(second.Green), ToGamma(second.Blue), second.Alpha);
        MaterialsMNG.Instance.SetFriendClothes(nation.ColorLocal1, paler, nation.ColorPantalon, nation.TipoEquipacion);
        MaterialConfigurer.Instance.ConfigureAllyShields(nation.ID, random: true);
    }

    static float ToGamma(float linear) => linear <= 0.0031308f ? linear * 12.92f : 1.055f * MathF.Pow(linear, 1 / 2.4f) - 0.055f;

    /// <summary>Gives the name the colour that the number has, and returns it.</summary>
    public SKColorF ChooseInk()
    {
        var ink = Kit.TextColorOn(KitGlobals.Friend.FirstColor);
        PlayerNameMesh.OwnMaterial().Set("_Color", ink);
        return ink;
    }

    public static void Print(string name)
    {
        Names.NameGen_IntroPlayer.Name = name;
        Names.RenderIntroPlayerName();
        Names.RenderPlayerName(name);
    }
}
