using static Game.Characters.Wardrobe;

namespace Game.Characters;

/// <summary>Dresses an avatar from head to foot, from the profile that it shows.</summary>
static class AvatarOutfits
{
    /// <summary>The shirt with the socks, and the shorts, which repeat his number.</summary>
    static WardrobeItem KitShirt => Item("Equipacion", BodySlot.Torso, BodySlot.Shoulders, BodySlot.Shins);
    static WardrobeItem KitShorts => Item("NumeroTrasero", BodySlot.Hips);

    static WardrobeItem Item(string name, params BodySlot[] covers) =>
        new() { Name = name, Materials = [Material.Find("AllyKit")], Covers = covers };

    /// <summary>Hair, beard and skin, without a hat.</summary>
    public static void WearOwnHead(DressedAvatar avatar)
    {
        avatar.Headwear.ChangeHat(Nothing);
        avatar.ChangeFacialHair(avatar.Profile.FacialHairStyle);
        avatar.Skin.SetColor(avatar.Profile.SkinColor);
    }

    public static void WearStreetClothes(DressedAvatar avatar)
    {
        var profile = avatar.Profile;
        WearOwnHead(avatar);
        avatar.Headwear.ChangeHat(profile.Hat);
        avatar.ChangeShirt(profile.Shirt);
        avatar.ChangePants(profile.Pants);
        avatar.ChangeShoes(profile.Shoes);
        WearTattoo(avatar, profile.Tattoo);
    }

    public static void WearTattoo(DressedAvatar avatar, string name) => avatar.Skin.Paint(TattooArt.OnBody(name), TattooArt.OnHead(name));

    public static void WearKit(DressedAvatar avatar)
    {
        WearOwnHead(avatar);
        WearTattoo(avatar, avatar.Profile.Tattoo);
        avatar.Wear(WornAt.Shirt, KitShirt);
        avatar.Wear(WornAt.Pants, KitShorts);
        avatar.ChangeShoes(FootballBoots);

        var cloth = avatar.Foreign is { } profile ? ForeignKit.Of(profile) : OwnKit();
        foreach (var place in new[] { WornAt.Shirt, WornAt.Pants }) avatar[place]!.Get<SkinnedModel>().Material = cloth;
        if (avatar.Foreign is null) avatar[WornAt.Shoes]!.Get<SkinnedModel>().Material = MaterialsMNG.Instance.GetPlayerBoots();
    }

    static Material OwnKit()
    {
        ChooseNextKits();
        NameGen_LS.InstanceOrNone?.RenderPlayerName(PlayerMNG.Instance.Nombre);
        var cloth = Material.Find("AllyKit").Copy();
        cloth.Set("_NameTex", SCPublicParams.Instance.PLAYER_NAME);
        return cloth;
    }

    /// <summary>Asking a finished season for its next match would start the next one: he then wears his club's home kit.</summary>
    static void ChooseNextKits()
    {
        var kits = MaterialsMNG.Instance;
        if (CompetitionManager.Instance.TemporadaOrNone is { TemporadaJugadorFinalizada: false })
            kits.ChangeEquipacion(0, IsNextMatch: true);
        else if (DataManager.Instance.Equipos.TryGetValue(PlayerMNG.Instance.EquipoID, out var club))
            kits.SetFriendClothes(club.ColorLocal1, club.ColorLocal2, club.ColorPantalon, club.TipoEquipacion);
    }

    public static void TakeKitOff(DressedAvatar avatar)
    {
        string[] kit = [KitShirt.Name, KitShorts.Name, FootballBoots];
        foreach (var place in Enum.GetValues<WornAt>().Where(place => kit.Contains(avatar.NameAt(place)))) avatar.Wear(place, null);
    }
}
