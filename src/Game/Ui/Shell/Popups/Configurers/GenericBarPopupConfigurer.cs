namespace Game.Ui.Shell;

/// <summary>Somebody speaks, and a bar shows how a relationship, a skill or the energy changes.</summary>
public sealed class GenericBarPopupConfigurer : GenericPopupConfigurer
{
    const float SkillBarSeconds = 0.75f;

    [Child("Container_Base/Container_Image")] readonly SceneObject containerImage = null!;
    [Child("Container_Base/Container_Image/Speaker")] readonly Picture speaker = null!;
    [Child("Container_Base/Button_AcceptVideo")] readonly Button buttonAcceptVideo = null!;
    [Child("Container_Bar/Container_Energy")] readonly SceneObject energyContainer = null!;
    [Child("Container_Bar/Container_Relation")] readonly SceneObject relationContainer = null!;
    [Child("Container_Bar/Container_Skill")] readonly SceneObject skillContainer = null!;
    [Child("Container_Bar/Energy_Value")] readonly SceneObject energyValueContainer = null!;

    protected override IEnumerable<Button?> Answers => [.. base.Answers, buttonAcceptVideo];

    public static string GetBarName(PopUpBarConfig config) => PopUpBar.Of(config.GetBarType()) is { } bar ? Texts.Get(bar.Name) : "";
    public static string GetBarIcon(PopUpBarConfig config) => PopUpBar.Of(config.GetBarType())?.Icon ?? "";

    public override void SetConfig(PopUpConfig pconfig)
    {
        base.SetConfig(pconfig);
        var config = (PopUpBarConfig)pconfig;
        AutoDisableButtons(!config.IsDontDisableButtonsEnabled());
        if (config.GetOkExtraButtonText() is { Length: > 0 } video) Offer(buttonAcceptVideo, OnOkExtraClicked, video);
        ShowImage(config);
        ShowBar(config);
    }

    public void ShowEnergyCost() => energyValueContainer.Active = true;

    void ShowImage(PopUpBarConfig config)
    {
        if (config.GetPrefabImageRoute() is { Length: > 0 } name)
        {
            speaker.Active = false;
            containerImage.Add(PopUpImages.Make(name)).GetOrNone<GirlfriendItemConfigurer>()?.SetGirlfriend(config.GetSprite());
        }
        else SetSpeaker(PopUpBar.SpeakerOf(config.GetBarType()));
    }

    void ShowBar(PopUpBarConfig config)
    {
        switch (config.GetBarType())
        {
            case PopUpBarConfig.ENERGY:
                energyContainer.Active = true;
                break;
            case PopUpBarConfig.ALL:
                Object.FindOrNone("Container_Bar/Container_Skills")?.Active = true;
                foreach (var skill in Object.All<TrainingProgressBarUpdater>())
                    (skill.fixedDuration, skill.unitDuration) = (true, SkillBarSeconds);
                break;
            case PopUpBarConfig.TECHNIQUE or PopUpBarConfig.POWER or PopUpBarConfig.FREEKICKS:
                ShowNamedBar(skillContainer, "Label", config);
                break;
            default:
                ShowNamedBar(relationContainer, "Label_Relation", config);
                break;
        }
    }

    static void ShowNamedBar(SceneObject container, string label, PopUpBarConfig config)
    {
        container.Active = true;
        var (barName, barIcon) = (container.Find<Label>("Progress_Bar/" + label), container.Find<Picture>("Progress_Bar/Icon"));
        barName.Text = config.GetBarName() is { Length: > 0 } name ? Texts.Resolve(name) : GetBarName(config);
        barIcon.Source = config.GetBarIcon() is { Length: > 0 } icon ? icon : GetBarIcon(config);
        if (PopUpBar.Of(config.GetBarType()) is { } kind) container.Add(kind.NewUpdater());
    }
}
