namespace Game.Characters;

/// <summary>Another player's kit, name and number in a material of their own, which leaves the user's shirt alone.</summary>
static class ForeignKit
{
    public static Material Of(UserProfileData profile)
    {
        var club = DataManager.Instance.FindTeam(profile.Club);
        if (club is null && string.IsNullOrEmpty(profile.ShirtColorData))
            Debugger.LogError("PLAYFAB", "Mostrando avatar de soccer sin datos de color de camiseta");
        var kit = Read(profile.ShirtColorData, club) ?? (club is null ? Kit.Training : Kit.HomeOf(club));

        var cloth = Material.Find("AllyKit").Copy();
        var names = KitGlobals.Friend;
        cloth.Set(names.Shirt1, kit.First);
        cloth.Set(names.Shirt2, kit.Second);
        cloth.Set(names.Pants, kit.Shorts);
        cloth.Set(names.NameColor, Kit.TextColorOn(kit.First));
        cloth.Set("_PatternTex", ShirtPatterns.TextureOf(kit.Pattern));
        cloth.Set("_CrestTex", MaterialConfigurer.Instance.GetRandomShield(profile.Club));
        cloth.Set("_NameTex", BackOf(profile));
        return cloth;
    }

    /// <summary>From a text such as "FF0000,FFFFFF,2". The pattern may be missing.</summary>
    static Kit? Read(string? text, EquipoBase? club)
    {
        if (text?.Split(',') is not [var one, var other, .. var rest]) return null;
        if (!SKColor.TryParse(one, out var first) || !SKColor.TryParse(other, out var second)) return null;
        var isNamed = Enum.TryParse<SCTypes.TipoEquipacion>(rest.FirstOrDefault(), out var pattern) && Enum.IsDefined(pattern);
        return new(first, second, club?.ColorPantalon ?? second, isNamed ? pattern : SCTypes.TipoEquipacion.Lisa);
    }

    static PaintedTexture BackOf(UserProfileData profile)
    {
        var back = BackNameGenerator.BlankTexture();
        back.Repaint(BackNameGenerator.Of(profile.Name, Math.Max(0, profile.Number)).Paint);
        return back;
    }
}
