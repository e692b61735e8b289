namespace Game.Ui.Economy;

/// <summary>The strip of categories: one row of buttons for luxury, one for looks.</summary>
public sealed class LuxuryCategories : Component
{
    [Child(".")] readonly Scroll strip = null!;
    [Child("Table_Luxury")] readonly Widget luxuryCategoriesTable = null!;
    [Child("Table_Clothes")] readonly Widget apperanceCategoriesTable = null!;

    /// <summary>The place of the lit button in the row that is shown.</summary>
    public int ActualIndex { get; private set; }

    public void DisplayLuxuryCategories(int category) => Display(luxuryCategoriesTable, category);
    public void DisplayAppearanceCategories(int category) => Display(apperanceCategoriesTable, category);
    public void SelectLuxuryCategory(int index) => EnableToggle(luxuryCategoriesTable, index);
    public void SelectAppearanceCategory(int index) => EnableToggle(apperanceCategoriesTable, index);

    void Display(Widget table, int category)
    {
        (luxuryCategoriesTable.Active, apperanceCategoriesTable.Active) = (table == luxuryCategoriesTable, table != luxuryCategoriesTable);
        strip.Reset();
        EnableToggle(table, category);
    }

    void EnableToggle(Widget table, int childIndex)
    {
        foreach (var button in table.Children) button.Get<LuxuryCategoryToggle>().Disable();
        table.Children[childIndex].Get<LuxuryCategoryToggle>().Enable();
        ActualIndex = childIndex;
    }
}
