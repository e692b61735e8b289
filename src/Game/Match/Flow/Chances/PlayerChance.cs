namespace Game.Match.Flow;

/// <summary>A play of the player's own footballer. Whatever the plan hopes for, his swipes decide how it ends.</summary>
public abstract class PlayerChance(string playName) : BaseChance(isOfPlayersSide: true, playName)
{
    const int Comments = 10;

    protected SCTypes.SequenceType PlayType { get; private set; }
    /// <summary>A fight begins at once, so no comment is shown before it.</summary>
    protected bool HasTimeForComment => PlayType != SCTypes.SequenceType.FightMinigame;

    /// <summary>The named play, or one of this kind that is as hard as suits the player.</summary>
    protected SCSequenceConfig Request(SCTypes.SequenceType type, SCSequenceDifficulty difficulty)
    {
        PlayType = type;
        var description = PlayName == "" ? Choose(type) : Plays.GetSequence(PlayName);
        return new()
        {
            sequenceType = SCSequenceType.PlayerGamePlay,
            sequenceJson = description,
            playSequenceType = type,
            DifficultyMode = difficulty,
            PlayerTeamPower = MatchINFO.PlayerTeamPower,
            EnemyTeamPower = MatchINFO.RivalPower,
            PlayerSkills = PlayerSkillsINFO.ForPlay,
            PlayerAgentAspect = SequenceConfigHelper.Steered?.Look,
            goalKeeperColor = MaterialConfigurer.Instance.EnemyGoalkeeperColor,
            drawShootZone = true,
            ReplayEnabled = true,
            maxReplayTime = Match.ReplayTime,
        };
    }

    static string Choose(SCTypes.SequenceType type)
    {
        var (easiest, hardest) = Match.ChooseSequenceDifficulty(type);
        return Plays.GetSequence(type, easiest, hardest);
    }

    protected void Open(bool showComments, bool showTactic)
    {
        // Only the built play tells who has the ball.
        Say(LineOf(Match.Pitch.IsPlayerStarting ? "K_PARTIDO_GAMEPLAYER" : "K_PARTIDO_SHOOT", Comments));
        Match.LaunchPlaySequence(showComments, showTactic);
        Match.MatchGUI?.ShowScoreBoardBig(false);
        Match.MatchGUI?.ShowScoreBoardSmall(true);
    }
}
