namespace Game.Career.Messages;

public enum MSG_Locations { PREMATCH, AFTERMATCH, NEWSPAPER, MAGAZINE, CASINO, ENDSEASON, SHOPPING }
