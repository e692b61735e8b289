namespace Game.Ui.Economy;

/// <summary>The switch between the two halves of the luxury panel.</summary>
public sealed class LuxuryToggle : Component
{
    protected override void Created() => Get<Button>().Tapped += OnToggleClick;

    public void OnToggleClick() => LuxuryPanelGUI.Instance.OnToggleClick();

    public void SetLuxurySelected() => Show("Luxury_Off", "Outfit_On");
    public void SetApperanceSelected() => Show("Luxury_On", "Outfit_Off");

    /// <summary>"On" is the side that a tap leads to, "Off" the side that he is on.</summary>
    void Show(string luxury, string outfit)
    {
        Object.ShowOnly(luxury, "Luxury_On", "Luxury_Off");
        Object.ShowOnly(outfit, "Outfit_On", "Outfit_Off");
    }
}
