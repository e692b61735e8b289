namespace Game.Ui.Economy;

/// <summary>The button of a category. Its place among the others says which.</summary>
public sealed class LuxuryCategoryToggle : Component
{
    protected override void Created() => Get<Button>().Tapped += Select;

    public void Select() => LuxuryPanelGUI.Instance.SelectCategory(Object.Index);

    public void Light(bool isLit) => Object.ShowOnly(isLit ? "On" : "Off", "On", "Off");
}
