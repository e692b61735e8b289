using Engine.Testing;

namespace Game.Testing;

/// <summary>While this exists, the matches of the running game are played on paper. Online matches and the opening one are not.</summary>
public sealed class PaperMatches : IDisposable
{
    /// <summary>What "forge matches --played" finds for a match with its plays, and what a retry adds to it.</summary>
    public static readonly TimeSpan RealMatch = TimeSpan.FromMinutes(2), RealRetry = TimeSpan.FromSeconds(8);

    /// <summary>Of the matches that he has promised the fixer to lose, he really tries to lose one in so many.</summary>
    const int FixedMatchesForOneThrown = 3;

    readonly DiceCup luck;
    TimeSpan saved;
    bool isThrown;

    public PaperMatches(int seed = 1)
    {
        luck = new(seed);
        TestGame.FrameEnded += TakePitch;
    }

    /// <summary>The player misses every chance.</summary>
    public bool IsLuckless { get; set; }

    /// <summary>True takes every chance and false none. Without it he plays as well as most.</summary>
    public bool? Wins { get; init; }

    /// <summary>With it he buys retries, and they are counted there.</summary>
    public Deeds? Deeds { get; init; }

    /// <summary>How much longer the matches since the last call would have taken with their plays.</summary>
    public TimeSpan TakeSavedTime()
    {
        var time = saved > TimeSpan.Zero ? saved : TimeSpan.Zero;
        saved = TimeSpan.Zero;
        return time;
    }

    public void Dispose() => TestGame.FrameEnded -= TakePitch;

    void TakePitch()
    {
        if (CareerTry.MatchOrNone is not { } match || TutorialManager.Instance.OnTutorialMatch || OnlineMatchINFO.OnlineMatchStarted)
            return;
        if (match.Pitch is not PaperPitch)
        {
            match.Pitch = new PaperPitch { LetsMatchClose = true, Decide = Decide };
            isThrown = MessagesMNG.Instance.Manipulation && luck.Whole(0, FixedMatchesForOneThrown) == 0;
            saved += RealMatch;
        }
        saved -= TimeSpan.FromSeconds(Clock.RealFrame);
        // The boards stop time for a play, and here no play starts it again.
        if (Clock.Scale == 0) TimeScaleHelper.Instance.TimeOn();
    }

    PaperPitch.Ending Decide(SCSequenceConfig play)
    {
        if (play.sequenceType == SCSequenceType.MissedGoalCinematic) return PaperPitch.Ending.Miss;
        if (play.sequenceType == SCSequenceType.GoalCinematic) return PaperPitch.Ending.MateScores;
        if (Wins is { } wins) return wins ? PaperPitch.Ending.PlayerScores : PaperPitch.Ending.Miss;
        if (IsLuckless || isThrown || !Succeeds(play.DifficultyMode)) return PaperPitch.Ending.Miss;
        return luck.Whole(0, 3) == 0 ? PaperPitch.Ending.PlayerAssists : PaperPitch.Ending.PlayerScores;
    }

    bool Succeeds(SCSequenceDifficulty difficulty)
    {
        for (var retries = 0; luck.Fraction() >= ShareTaken(difficulty); retries++)
        {
            if (Deeds is null || !Retries.IsWorthIt(retries)) return false;
            BuyRetry(retries, Deeds);
        }
        return true;
    }

    /// <summary>A decent player takes most easy chances and few hard ones.</summary>
    static float ShareTaken(SCSequenceDifficulty difficulty) => difficulty switch
    {
        SCSequenceDifficulty.IMPOSSIBLE => 0.05f,
        SCSequenceDifficulty.VERY_HARD => 0.3f,
        SCSequenceDifficulty.HARD => 0.5f,
        SCSequenceDifficulty.NORMAL => 0.65f,
        _ => 0.85f,
    };

    /// <summary>It is paid as on the panel of a real play, which paper does not have.</summary>
    void BuyRetry(int retriesBefore, Deeds deeds)
    {
        if (retriesBefore == 0) PlayfabManager.Instance.ResetRetries();
        PlayerMNG.Instance.UpdateGems(-Retries.PriceAfter(retriesBefore));
        PlayfabManager.Instance.PayForRetry(PlayerMNG.Instance.FetchCurrencyStatus);
        deeds.Retries++;
        saved += RealRetry;
    }
}
