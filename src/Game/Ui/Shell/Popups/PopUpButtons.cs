namespace Game.Ui.Shell;

public enum PopUpButtons { BT_OK, BT_CANCEL, BT_CLOSE, BT_EXTRA }
