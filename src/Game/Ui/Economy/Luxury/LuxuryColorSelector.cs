namespace Game.Ui.Economy;

/// <summary>A button for each colour of hair, beard or skin. A colour costs nothing and is his at once.</summary>
public sealed class LuxuryColorSelector : Component
{
    public enum Type { HAIR, FACIAL, SKIN }

    [Child("Table")] readonly ListView table = null!;

    public Type Panel { get; private set; }

    /// <param name="color">The place of the one that he has, from 0.</param>
    public void Enable(Type panel, int color)
    {
        (Object.Active, Panel) = (true, panel);
        SetColorPanel();
        SetSelectedColor(color);
    }

    public void Disable() => Object.Active = false;

    void SetColorPanel() => table.Fill((Panel == Type.SKIN ? LookColors.Skin : LookColors.Hair).Index(), (button, color) =>
    {
        button.Name = $"Button_Color_0{color.Index + 1}";
        button.Ground = color.Item;
        button.Get<Button>().Tapped.Set(() => SelectColor(color.Index));
    });

    public void SetSelectedColor(int color)
    {
        foreach (var (place, button) in table.Rows.Index()) button.Find("Color_On").Active = place == color;
    }

    public void SelectColor(int color)
    {
        SetSelectedColor(color);
        switch (Panel)
        {
            case Type.HAIR: LuxuryPanelGUI.Instance.SetHairColor(color); break;
            case Type.FACIAL: LuxuryPanelGUI.Instance.SetFacialHairColor(color); break;
            case Type.SKIN: LuxuryPanelGUI.Instance.SetSkinColor(color); break;
        }
    }
}
