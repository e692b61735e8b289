using Game.Testing;

namespace Forge.Soaking;

/// <summary>Matches without their plays: the player scores or misses by lot.</summary>
sealed class PaperMatchSoaker : MatchSoaker
{
    /// <summary>Each fixture is played so often before the season moves on.</summary>
    const int MatchesOfAFixture = 100;
    const float ShareScored = 0.7f;

    readonly PaperMatch paper;

    public PaperMatchSoaker(int seed)
    {
        paper = new(seed);
        // The game would keep a hundred lines for each match.
        Debugger.DebugEnabled = false;
        var asHoped = paper.Pitch.Decide;
        paper.Pitch.Decide = play => play.sequenceType == SCSequenceType.GoalCinematic || Dice.Fraction() < ShareScored
            ? asHoped(play)
            : PaperPitch.Ending.Miss;
    }

    protected override void Arrange(int number)
    {
        if (number % MatchesOfAFixture != 0) return;
        CompetitionManager.Instance.SimularSiguienteJornadaWithoutSave();
        paper.Career.KeepGoing();
    }

    protected override ZVMatch Play()
    {
        paper.Play();
        return paper.Match.CurrentMatch!;
    }

    public override void Dispose() => paper.Dispose();
}
