namespace Game.Match.Core;

/// <summary>Kinds of drills and minigames. The training ground knows the first three.</summary>
public enum MiniGameType
{
    skillPotencia, skillTecnica, skillTiroLibre, skillVision,
    matchPenalti, matchTiroLibre, matchPase, matchPorteria, matchPorteriaVolea, matchCorner,
    tutorialDiana1, tutorialDiana2, tutorialGol, tutorialPartido, standby,
}
