namespace Game.Match.Core;

/// <summary>The cut scenes between the plays of a match.</summary>
public enum SCTransitionType
{
    HalfTime, ExtraTime, ExtraTimeHalfTime, PenaltyShootout, StartMatch, MatchEndVictory, MatchEndDraw,
    MatchEndDefeat,
}
