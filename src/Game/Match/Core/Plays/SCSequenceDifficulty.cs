namespace Game.Match.Core;

/// <summary>How hard a match makes a play. From TUTORIAL on, each is harder than the one before.</summary>
public enum SCSequenceDifficulty { NONE, CUSTOM, TUTORIAL, EASY, NORMAL, HARD, VERY_HARD, IMPOSSIBLE }
