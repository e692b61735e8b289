namespace Game.Match.Flow;

/// <summary>A planned goal of the rival that the player may prevent: for this one shot he is the goalkeeper.</summary>
public sealed class GoalkeeperChance(string filename = "") : RivalChance(isOfPlayersSide: true, filename)
{
    const SCTypes.SequenceType Kind = SCTypes.SequenceType.GoalkeeperMinigame;

    public override MatchChanceTypes GetChanceType() => MatchChanceTypes.GoalkeeperChance;

    protected override SCSequenceConfig Request()
    {
        var description = PlayName == "" ? Plays.GetSequence(Kind, 0, MatchMNG.HardestPlay) : Plays.GetSequence(PlayName);
        return Request(SCSequenceType.GoalkeeperSequence, description) with
        {
            playSequenceType = Kind,
            PlayerTeamPower = MatchINFO.PlayerTeamPower,
            EnemyTeamPower = MatchINFO.RivalPower,
        };
    }

    protected override void Open() => Open(showComments: false, showTactic: false);
}
