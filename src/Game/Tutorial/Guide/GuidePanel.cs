namespace Game.Tutorial;

/// <summary>
/// What the tutorial lays over the menu: the guide and the copies of real controls. While it leads, the pages take no clicks.
/// </summary>
public sealed class GuidePanel : Component, ISingle
{
    [Child("Panel_Tutorial/TutoGirl")] public readonly Guide Guide = null!;

    bool hasLocked;

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    public TutorialCopyTween this[string copy] => Find<TutorialCopyTween>($"Panel_Tutorial/{copy}");

    /// <summary>These copies do what their originals do. The others are given their work by the step that shows them.</summary>
    protected override void Created()
    {
        this["TutoButtonPlay"].Button.Tapped += OpenPreMatch;
        this["TutoButtonTrainPower"].Button.Tapped += () => Hub.InventoryGUI.OnTrainPowerButtonClicked();
        this["TutoButtonCareer"].Button.Tapped += () => Hub.ScreenOf<CareerGUI>().ShowPanelCareer();
    }

    /// <summary>The first match begins straight from Home.</summary>
    static void OpenPreMatch()
    {
        if (TutorialManager.Instance.CurrentStep != TutorialSteps.FirstMatch) Hub.MainNavigationGUI.OnButtonPlayMatch();
    }

    public void FillProfileCopy()
    {
        var (user, player) = (this["TutoButtonProfile"].Find("Container_User/Button_User"), PlayerMNG.Instance);
        user.Find<Label>("Label_Name").Text = player.getName();
        user.Find<Label>("Label_Num").Number = player.getAge;
        user.Find<Picture>("Flag").Source = $"{player.NacionID}";
    }

    /// <summary>Presses the control that the guide points at, if it leads back. Returns whether it does.</summary>
    public bool GoBack()
    {
        var key = Object.All<TutorialCopyTween>().FirstOrDefault(copy => copy.Original is Button { LeadsBack: true } && copy.Button.IsInReach)?.Button;
        key?.Tap();
        return key is not null;
    }

    protected override void LateFrame()
    {
        var isLeading = TutorialManager.Instance.IsLeading;
        // Panels that are made later would lie over it.
        if ((isLeading || Guide.IsShown) && Object.Parent!.Children[^1] != Object) Object.Index = Object.Parent.Children.Count - 1;
        if (isLeading == hasLocked) return;
        hasLocked = isLeading;
        Hub.MainNavPanel.Get<Widget>().TakesTouches = Hub.PreMatchClasificationGUI.PanelPreMatch.TakesTouches = isLeading ? false : null;
    }
}
