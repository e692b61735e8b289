namespace Game.Ui.Shell;

/// <summary>The five pages of the main navigation, from left to right.</summary>
public enum MainNavContainer { NONE, HOME, TRAINING, SOCIAL, SHOP, EVENTS }
