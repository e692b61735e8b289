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
        var image = containerImage.Add(config.mItemGo ?? PopUpImages.Make(config.mPrefabName ?? "Item_Sprite"));
        if (config.mSpriteName is { } picture) image.Find<Picture>("Item").Source = picture;
    }

    void ShowSponsor(PopUpSponsorConfig config)
    {
        var view = containerImage.Add<SponsorPopUpPrefabConfigurer>("Container_Sponsor_Popup");
        view.SetSponsorConfig(config.m_sponsorName, config.m_sponsorSprite, config.m_sponsorIncome);
        view.Find("Base_Coin").Active = config.m_sponsorIncome > 0;
        view.Find("Particles").Active = config.m_showParticles;
    }
}
