namespace Game.Testing;

/// <summary>For a few seconds the account service is slow, away or broken, or its answers get lost.</summary>
public sealed class BadService() : Trouble(meanSecondsBetween: 25)
{
    const float LongestSpellSeconds = 8, LongestDelaySeconds = 6;
    /// <summary>The game has given up on a lost answer by then.</summary>
    const float SecondsToGiveUp = 21;
    /// <summary>A game that has found its account again begins to load anew by then.</summary>
    const float SecondsToReload = 2;

    float spellLeft, secondsConnected, secondsSinceLoss = SecondsToGiveUp;

    internal override bool IsOver => spellLeft <= 0 && secondsSinceLoss >= SecondsToGiveUp && secondsConnected >= SecondsToReload;

    internal override void Follow(Life life, bool mayStrike)
    {
        var seconds = Clock.RealFrame;
        secondsSinceLoss = life.Auditor.LosesAnswers ? 0 : secondsSinceLoss + seconds;
        secondsConnected = PlayfabManager.InstanceOrNone is { LoggedIn: true } && spellLeft <= 0 ? secondsConnected + seconds : 0;
        if ((spellLeft -= seconds) > 0) return;
        (life.Game.Faults.Delay, life.Game.Faults.Error, life.Auditor.LosesAnswers) = (0, 0, false);
        base.Follow(life, mayStrike);
    }

    protected override void Strike(Life life)
    {
        var (faults, auditor, whims) = (life.Game.Faults, life.Auditor, life.Person.Whims);
        spellLeft = whims.Between(1, LongestSpellSeconds);
        switch (whims.Whole(0, 4))
        {
            case 0: faults.Delay = whims.Between(0.2f, LongestDelaySeconds); break;
            case 1: faults.IsAway = true; break;
            case 2: faults.Error = ServiceError.Broken; break;
            default: auditor.LosesAnswers = true; break;
        }
        Log.Write("FAULTS", $"for {spellLeft:0.0} s: delay {faults.Delay:0.0} s, error {faults.Error}, mute: {auditor.LosesAnswers}");
    }
}
