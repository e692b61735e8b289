namespace Game.Match.Ai;

/// <summary>One footballer of a play.</summary>
public sealed partial class Agent : Component;

/// <summary>A place on the pitch where a footballer shoots or passes.</summary>
public sealed partial class ActionPoint : Component;

/// <summary>A place on the pitch that sends a footballer on.</summary>
public sealed partial class ControlPoint : Component;
