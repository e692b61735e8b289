namespace Game.Match.Flow;

/// <summary>The cut scenes between the parts of a match.</summary>
public sealed partial class MatchTransitionsMNG : Component, ISingle;
