namespace Game.Career.Messages;

public enum MSG_SOURCE { AUTO, FIXTURES, DATE }
