namespace Game.Match.Core;

/// <summary>Runs the launcher's routines, which have no object of their own.</summary>
public sealed class CoroutineHelper : Component;
