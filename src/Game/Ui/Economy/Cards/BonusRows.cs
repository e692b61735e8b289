namespace Game.Ui.Economy;

/// <summary>The rows that say where a value comes from: training, boots, a trainer, the card itself.</summary>
static class BonusRows
{
    /// <summary>A row that adds nothing is hidden.</summary>
    public static void Show(SceneObject row, float bonus)
    {
        row.Find<Label>("Label_Number").Text = $"+{bonus.ToShownText()}";
        row.Active = bonus > 0;
    }
}
