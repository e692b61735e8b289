namespace Game.Testing;

/// <summary>What became of the plays from which the plan expected a goal. Only the first try of each counts, not a retry.</summary>
public sealed class Finishing
{
    /// <param name="CameToShot">Somebody of his side had a go at the goal.</param>
    public sealed record Play(int Matchday, string Name, SCSequenceDifficulty Difficulty, bool CameToShot, bool IsGoal);

    readonly List<Play> plays = [];
    BaseChance? noted;
    bool cameToShot;

    public IReadOnlyList<Play> Plays => plays;

    internal void LookAt(MatchMNG match, int matchday)
    {
        if (match.CurrentPlayerChance is not PlayerChance_Goal chance || chance == noted) return;
        if (SequenceMNG.InstanceOrNone is not { } play) return;
        cameToShot |= BallController.Instance.SwipeMode == SwipeMode.Shoot;
        if (!chance.IsFinished() && ReplayMNG.InstanceOrNone is not { ReplayOn: true }) return;
        // In a race that the cards have lost for him nobody expects a goal.
        if (play.SequenceType != SCTypes.SequenceType.DividedFail)
            plays.Add(new(
                matchday, SequenceMNG.LastLoadedSequenceName, play.SequenceDifficultyMode, cameToShot, chance.GetResult() != default));
        noted = chance;
        cameToShot = false;
    }
}
