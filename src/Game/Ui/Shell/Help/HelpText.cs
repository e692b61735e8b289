namespace Game.Ui.Shell;

/// <summary>A text that a help balloon says, and where the balloon stands.</summary>
public abstract class HelpText : Component
{
    public string LocalizationKey { get; set; } = "";
    /// <summary>Units to the right and up.</summary>
    public Vector3 HelpPopupOffset { get; set; }
    public GenericHelpPopupConfigurer.ContentAlign PopupContentAlign { get; set; }
    public float AlignPivotPositionInPercentaje { get; set; } = 0.8f;
    public bool EnableBackgroundFade { get; set; } = true;

    protected void Explain(SceneObject target) => HelpMNG.Instance.ShowHelpPopUp(
        new(Texts.Get(LocalizationKey), target, HelpPopupOffset, AlignPivotPositionInPercentaje, PopupContentAlign, EnableBackgroundFade));
}
