namespace Game.Online;

/// <summary>The score of an online match, as its creator's device keeps it. Each play has one entry, whatever the devices report.</summary>
public sealed class ScoreSheet
{
    public readonly record struct PlayLog(int CreatorGoals, int RivalGoals, PlayResult PlayResult);

    public List<PlayLog> MatchLog { get; } = [];
    /// <summary>The index of the play that is under way.</summary>
    public int CurrentPlayIndex { get; private set; }
    public bool CreatorTurn { get; set; }
    public int CreatorGoals => MatchLog.Sum(play => play.CreatorGoals);
    public int RivalGoals => MatchLog.Sum(play => play.RivalGoals);

    bool HasResult => MatchLog.Count > CurrentPlayIndex;

    /// <summary>Where the two devices differ, the one that played is right.</summary>
    public void Enter(PlayResult result, bool isFromPlayer)
    {
        if (!isFromPlayer && (HasResult || result == PlayResult.GOAL)) return;
        if (HasResult) MatchLog.RemoveAt(CurrentPlayIndex);
        var goals = result == PlayResult.GOAL ? 1 : 0;
        MatchLog.Add(new(CreatorTurn ? goals : 0, CreatorTurn ? 0 : goals, result));
    }

    /// <summary>A play of which nothing was heard is a miss.</summary>
    public void ClosePlay()
    {
        Enter(PlayResult.OUT, isFromPlayer: false);
        CurrentPlayIndex++;
    }

    public string ToJson() => System.Text.Json.JsonSerializer.Serialize(new { CreatorGoals, RivalGoals, CurrentPlayIndex, CreatorTurn });
}
