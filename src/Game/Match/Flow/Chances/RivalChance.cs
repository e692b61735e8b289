namespace Game.Match.Flow;

/// <summary>
/// An attack of the rival. It runs by itself, with footballers who are all equally good, against the goalkeeper of the player's side.
/// </summary>
public abstract class RivalChance(bool isOfPlayersSide, string playName) : BaseChance(isOfPlayersSide, playName)
{
    const int EvenPower = 75;
    const float EvenSkill = 0.75f;

    protected static SCSequenceConfig Request(SCSequenceType mode, string description) => new()
    {
        sequenceType = mode,
        sequenceJson = description,
        DifficultyMode = SCSequenceDifficulty.NORMAL,
        PlayerTeamPower = EvenPower,
        EnemyTeamPower = EvenPower,
        PlayerSkills = new(EvenSkill, EvenSkill, EvenSkill, EvenSkill, EvenSkill),
        goalKeeperColor = MaterialConfigurer.Instance.AllyGoalkeeperColor,
        ReplayEnabled = true,
    };

    /// <summary>The named automatic play, or one of this kind.</summary>
    protected string AutomaticPlay(SCTypes.AutoplayType type) =>
        PlayName == "" ? Plays.GetAutoplaySequence(type) : Plays.GetAutoplaySequence(PlayName);

    protected static void Open(bool showComments, bool showTactic)
    {
        Match.LaunchPlaySequence(showComments, showTactic);
        Match.MatchGUI?.ShowScoreBoardBig(true);
        Match.MatchGUI?.ShowScoreBoardSmall(false);
    }
}
