namespace Game.Career.Messages;

/// <summary>What has produced a message. The game itself only uses AUTO.</summary>
public enum MSG_SOURCE { AUTO, FIXTURES, DATE }
