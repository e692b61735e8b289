namespace Game.Match.Core;

/// <summary>What is recorded of an object: its place, its animation, or both.</summary>
public enum RecordingMode { TRANSFORM, ANIMATOR, BOTH }
