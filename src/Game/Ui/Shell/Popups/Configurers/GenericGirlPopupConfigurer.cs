namespace Game.Ui.Shell;

/// <summary>The popup in which the guide speaks.</summary>
public sealed class GenericGirlPopupConfigurer : GenericPopupConfigurer;
