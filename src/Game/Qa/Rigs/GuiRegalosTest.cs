namespace Game.Qa;

/// <summary>A button that shows a closed and an open box with their motions.</summary>
public sealed class GuiRegalosTest : Component
{
    [Child("Button_Regalo")] readonly Button button = null!;
    [Child("PanelRegalo")] readonly Widget PanelRegalo = null!;

    protected override void Created() => button.Tapped += ShowBoxes;

    void ShowBoxes()
    {
        foreach (var box in new[] { PanelRegalo.Find("Box_MisteryLowClose"), PanelRegalo.Find("Box_MisteryLowOpen") })
        {
            // Off and on again, because a widget plays its motion whenever it appears.
            box.Active = false;
            box.Active = true;
        }
    }
}
