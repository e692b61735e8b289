namespace Game.Ui.Shell;

/// <summary>Somebody speaks, and a bar shows how a relationship, a skill or the energy changes.</summary>
public sealed class GenericBarPopupConfigurer : GenericPopupConfigurer
{
    const float SkillBarSeconds = 0.75f;

    [Child("Container_Base/Container_Image")] readonly SceneObject containerImage = null!;
    [Child("Container_Base/Container_Image/Speaker")] readonly Picture speaker = null!;
    [Child("Container_Base/Button_AcceptVideo")] readonly Button buttonAcceptVideo = null!;
    [Child("Container_Bar")] readonly SceneObject bars = null!;

    protected override IEnumerable<Button?> Answers => [.. base.Answers, buttonAcceptVideo];

    public static string GetBarName(PopUpBarConfig config) => PopUpBar.Of(config.m_barType) is { } bar ? Texts.Get(bar.Name) : "";
    public static string GetBarIcon(PopUpBarConfig config) => PopUpBar.Of(config.m_barType)?.Icon ?? "";

    public override void SetConfig(PopUpConfig pconfig)
    {
        base.SetConfig(pconfig);
        var config = (PopUpBarConfig)pconfig;
        AutoDisableButtons(!config.m_dontDisableButtons);
        if (config.mOkExtraButtonText is { Length: > 0 } video) Offer(buttonAcceptVideo, OnOkExtraClicked, video);
        ShowImage(config);
        ShowBar(config);
    }

    public void ShowEnergyCost() => bars.Find("Energy_Value").Active = true;

    void ShowImage(PopUpBarConfig config)
    {
        if (config.mPrefabName is { Length: > 0 } name)
        {
            speaker.Active = false;
            containerImage.Add(PopUpImages.Make(name)).GetOrNone<GirlfriendItemConfigurer>()?.SetGirlfriend(config.mSpriteName);
        }
        else SetSpeaker(PopUpBar.SpeakerOf(config.m_barType));
    }

    void ShowBar(PopUpBarConfig config)
    {
        switch (config.m_barType)
        {
            case PopUpBarConfig.ENERGY:
                bars.Find("Container_Energy").Active = true;
                break;
            case PopUpBarConfig.ALL:
                bars.FindOrNone("Container_Skills")?.Active = true;
                foreach (var skill in bars.All<TrainingProgressBarUpdater>())
                    (skill.fixedDuration, skill.unitDuration) = (true, SkillBarSeconds);
                break;
            case PopUpBarConfig.TECHNIQUE or PopUpBarConfig.POWER or PopUpBarConfig.FREEKICKS:
                ShowNamedBar(bars.Find("Container_Skill"), "Label", config);
                break;
            default:
                ShowNamedBar(bars.Find("Container_Relation"), "Label_Relation", config);
                break;
        }
    }

    static void ShowNamedBar(SceneObject container, string label, PopUpBarConfig config)
    {
        container.Active = true;
        var bar = container.Find("Progress_Bar");
        bar.Find<Label>(label).Text = config.m_barName is { Length: > 0 } name ? Texts.Resolve(name) : GetBarName(config);
        bar.Find<Picture>("Icon").Source = config.m_barIcon is { Length: > 0 } icon ? icon : GetBarIcon(config);
        if (PopUpBar.Of(config.m_barType) is { } kind) container.Add(kind.NewUpdater());
    }
}
