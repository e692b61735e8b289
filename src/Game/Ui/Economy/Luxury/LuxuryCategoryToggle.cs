namespace Game.Ui.Economy;

/// <summary>The button of a category. Its place among the others says which.</summary>
public class LuxuryCategoryToggle : Component
{
    protected override void Created() => Get<Button>().Tapped += Select;

    public void Select() => LuxuryPanelGUI.Instance.SelectCategory(Object.Index);
    public void Enable() => Object.ShowOnly("On", "On", "Off");
    public void Disable() => Object.ShowOnly("Off", "On", "Off");
}
