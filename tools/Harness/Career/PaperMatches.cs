using Engine.Testing;
using Game.App.Saves;

namespace Game.Testing;

/// <summary>While this exists, the matches of the running game are played on paper.</summary>
public sealed class PaperMatches : IDisposable
{
    readonly DiceCup luck;

    public PaperMatches(int seed = 1)
    {
        luck = new(seed);
        TestGame.FrameEnded += TakePitch;
    }

    /// <summary>The player misses every chance.</summary>
    public bool IsLuckless { get; set; }

    /// <summary>True takes every chance and false none. Without it he plays as well as most.</summary>
    public bool? Wins { get; init; }

    public void Dispose() => TestGame.FrameEnded -= TakePitch;

    void TakePitch()
    {
        if (MatchMNG.InstanceOrNone is not { } match || TutorialManager.Instance.OnTutorialMatch) return;
        if (match.Pitch is not PaperPitch) match.Pitch = new PaperPitch { LetsMatchClose = true, Decide = Decide };
        // Paper time runs far faster than the disk's.
        SaveQueue.Finish();
        // The boards stop time for a play, and here no play starts it again.
        if (Clock.Scale == 0) TimeScaleHelper.Instance.TimeOn();
    }

    /// <summary>A decent player takes most easy chances and few hard ones.</summary>
    PaperPitch.Ending Decide(SCSequenceConfig play)
    {
        if (play.sequenceType == SCSequenceType.MissedGoalCinematic) return PaperPitch.Ending.Miss;
        if (play.sequenceType == SCSequenceType.GoalCinematic) return PaperPitch.Ending.MateScores;
        if (Wins is { } wins) return wins ? PaperPitch.Ending.PlayerScores : PaperPitch.Ending.Miss;
        var share = play.DifficultyMode switch
        {
            SCSequenceDifficulty.IMPOSSIBLE => 0.05f,
            SCSequenceDifficulty.VERY_HARD => 0.3f,
            SCSequenceDifficulty.HARD => 0.5f,
            SCSequenceDifficulty.NORMAL => 0.65f,
            _ => 0.85f,
        };
        if (IsLuckless || luck.Fraction() >= share) return PaperPitch.Ending.Miss;
        return luck.Whole(0, 3) == 0 ? PaperPitch.Ending.PlayerAssists : PaperPitch.Ending.PlayerScores;
    }
}
