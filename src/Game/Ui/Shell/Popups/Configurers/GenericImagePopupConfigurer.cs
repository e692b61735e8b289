namespace Game.Ui.Shell;

/// <summary>A popup with a thing, a person or a sponsor above its words.</summary>
public sealed class GenericImagePopupConfigurer : GenericPopupConfigurer
{
    [Child("Container_Base/Container_Image")] readonly SceneObject containerImage = null!;

    public override void SetConfig(PopUpConfig pconfig)
    {
        base.SetConfig(pconfig);
        if (pconfig is PopUpSponsorConfig sponsor) ShowSponsor(sponsor);
        else ShowImage(pconfig);
    }

    void ShowImage(PopUpConfig config)
    {
        var image = containerImage.Add(config.GetItemObject() ?? PopUpImages.Make(config.GetPrefabImageRoute() ?? "Item_Sprite"));
        if (config.GetSprite() is { } picture) image.Find<Picture>("Item").Source = picture;
    }

    void ShowSponsor(PopUpSponsorConfig config)
    {
        var view = containerImage.Add<SponsorPopUpPrefabConfigurer>("Container_Sponsor_Popup");
        view.SetSponsorConfig(config.GetSponsorName(), config.GetSponsorSprite(), config.GetSponsorIncome());
        view.Find("Base_Coin").Active = config.GetSponsorIncome() > 0;
        view.Find("Particles").Active = config.GetParticlesActive();
    }
}
