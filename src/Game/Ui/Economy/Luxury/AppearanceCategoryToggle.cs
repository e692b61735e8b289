namespace Game.Ui.Economy;

/// <summary>The button of a category of looks. The layout gives it no pause after a tap.</summary>
public sealed class AppearanceCategoryToggle : LuxuryCategoryToggle;
