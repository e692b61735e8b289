namespace Game.App;

public enum LogType { LOG, LOG_ERROR, LOG_WARNING, LOG_EXCEPTION }
