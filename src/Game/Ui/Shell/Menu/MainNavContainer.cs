namespace Game.Ui.Shell;

/// <summary>The pages of the main navigation. The layout says in which order they lie.</summary>
public enum MainNavContainer { NONE, HOME, TRAINING, SOCIAL, SHOP, EVENTS }
