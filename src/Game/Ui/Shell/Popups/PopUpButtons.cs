namespace Game.Ui.Shell;

/// <summary>The button that a popup reports. EXTRA is a second way to accept, such as watching a video.</summary>
public enum PopUpButtons { BT_OK, BT_CANCEL, BT_CLOSE, BT_EXTRA }
