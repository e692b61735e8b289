using Game.Characters.Customization;

namespace Tests.Visual;

/// <summary>The avatar tries on all that there is, one thing after the other.</summary>
sealed class WardrobeScene : MenuScene
{
    SceneObject room = null!, model = null!;

    static Avatar3DMNG Avatars => Avatar3DMNG.Instance;
    Stage Stage => room.Find<Stage>("Stage");

    protected override void Steps()
    {
        StartAtHome();
        Resize(360, 540);
        room = Scenes.Active.Add("FittingRoom");
        model = Avatars.PlaceAvatarProfile(Stage);
        Show("0 new", "K_You");

        foreach (var (i, shirt) in Avatars.Shirts.Index())
        {
            Avatars.ChangeShirt(model, shirt.Name);
            Avatars.ChangePants(model, Avatars.Pants[i].Name);
            Avatars.ChangeShoes(model, Avatars.Shoes[i].Name);
            Show($"0 outfit {i}", "K_Look_" + shirt.Name);
        }
        Avatars.UpdateAvatarVurudu(model);
        Show("0 soccer", "K_You");
        Avatars.UpdateAvatarVurudu(model, new() { Name = "Okafor", Number = 7, ShirtColorData = "D02030,FFFFFF,7", SkinColor = "color3" });
        Show("0 soccer of another", "K_Versus");
        model.Destroy();
        model = Stage.Add(CharacterCustomization.Instance!.SpawnCharacter().Instance);
        model.LocalPosition = default;
        Show("0 of the library", "K_New");
        model.Destroy();
        model = Avatars.PlaceAvatarProfile(Stage);

        TryOn("1", Avatars.Hats.Select(item => item.Name), Avatars.ChangeHat, height: 1.70f, metres: 0.72f);
        TryOn("2", Avatars.Hairs.Select(item => item.Name), Avatars.ChangeHair, height: 1.68f, metres: 0.62f);
        TryOn("3", Avatars.FacialHairs.Select(item => item.Name), Avatars.ChangeFacialHair, height: 1.68f, metres: 0.62f);
        TryOn("4", Avatars.Shirts.Select(item => item.Name), Avatars.ChangeShirt, height: 1.28f, metres: 1.2f);
        TryOn("5", Avatars.Pants.Select(item => item.Name), Avatars.ChangePants, height: 0.55f, metres: 1.35f);
        TryOn("6", Avatars.Shoes.SkipLast(1).Select(item => item.Name), Avatars.ChangeShoes, height: 0.2f, metres: 0.9f);
        TryOn("7", Wardrobe.Tattoos, Avatars.ChangeTattoo, height: 1.28f, metres: 1.2f);
    }

    void TryOn(string group, IEnumerable<string> names, Action<SceneObject, string> change, float height, float metres)
    {
        Stage.LookAt(new(0, height, 0), metres);
        model.LocalRotation = Turn.Degrees(0, 28, 0);
        foreach (var name in names)
        {
            change(model, name);
            Show($"{group} {name}", "K_Look_" + name);
        }
        change(model, Wardrobe.Nothing);
        if (group == "2") Avatars.ChangeHair(model, "Pelo03");
    }

    void Show(string picture, string key)
    {
        Check($"{key} has a name", () => Texts.Has(key));
        room.Find<Label>("Label_Item").Key = key;
        Seconds(0.3f);
        Picture(picture);
    }
}
