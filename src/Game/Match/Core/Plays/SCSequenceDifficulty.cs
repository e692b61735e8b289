namespace Game.Match.Core;

public enum SCSequenceDifficulty { NONE, CUSTOM, TUTORIAL, EASY, NORMAL, HARD, VERY_HARD, IMPOSSIBLE }
