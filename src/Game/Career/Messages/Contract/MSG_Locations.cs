namespace Game.Career.Messages;

/// <summary>Where a message is shown. Only an answer at PREMATCH is remembered over a restart.</summary>
public enum MSG_Locations { PREMATCH, AFTERMATCH, NEWSPAPER, MAGAZINE, CASINO, ENDSEASON, SHOPPING }
