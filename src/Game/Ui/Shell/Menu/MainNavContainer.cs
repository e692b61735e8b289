namespace Game.Ui.Shell;

/// <summary>The five pages of the main navigation. From left to right they are shop, training, home, social and events.</summary>
public enum MainNavContainer { NONE, HOME, TRAINING, SOCIAL, SHOP, EVENTS }
