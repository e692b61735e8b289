using System.Text.Json;

namespace GameServer;

/// <summary>A match between two players, who take turns. The creator begins.</summary>
sealed class OnlineMatch
{
    /// <param name="Look">What his profile says of his looks, for the other player's game to draw him.</param>
    public sealed record Side(string Id, string Name, int Team, int ShirtNumber, Dictionary<string, string>? Look)
    {
        public int Goals { get; set; }
        public bool IsReady { get; set; }
    }

    /// <param name="Address">Empty when the creator sits at the server's machine.</param>
    public sealed record Place(string Id, string Address, int Port, string Ticket);

    public sealed record Claim(string Winner, DateTimeOffset Since);

    const string PlayName = "Online_Shot";
    const int Difficulty = 99, WalkoverGoals = 3;

    public required string Id { get; init; }
    /// <summary>Of the protocol. Only games that speak the same one are paired.</summary>
    public required int Version { get; init; }
    public required int Plays { get; init; }
    public required Side Creator { get; init; }
    public Side? Rival { get; set; }
    public MatchStatus Status { get; set; } = MatchStatus.WAITING_RIVAL;
    public MatchEndDescription EndStatus { get; set; }
    /// <summary>Of a match that one of the two has left: the other one, who has won it. Empty if the server was away.</summary>
    public Claim? Abandoned { get; set; }
    public int CurrentPlay { get; set; }
    public PlayResult Result { get; set; }
    public List<JsonElement> Intermediates { get; set; } = [];
    public Place? Room { get; set; }
    /// <summary>Empty until the creator has opened his room and the rival may come.</summary>
    public string RoomId { get; set; } = "";

    /// <summary>Both have seen the walk-out. Until then either of them may think better of it.</summary>
    public bool HasBegun() => Creator.IsReady && Rival is { IsReady: true };
    public Side? OnTurn(int play) => play % 2 == 0 ? Creator : Rival;
    public Side SideOf(Player player) => player.Id == Creator.Id ? Creator : Rival!;
    /// <summary>Whoever has left loses 3-0.</summary>
    int GoalsOf(Side? side) => Abandoned is { } claim ? claim.Winner == side?.Id ? WalkoverGoals : 0 : side?.Goals ?? 0;
    public int PlaysOf(Side side) => Enumerable.Range(0, Plays).Count(play => OnTurn(play) == side);

    /// <summary>As the protocol of this version tells it to one of the two.</summary>
    public Dictionary<string, object> SeenBy(Player player, int version)
    {
        var other = player.Id == Creator.Id ? Rival : Creator;
        Dictionary<string, object> view = new()
        {
            ["id"] = Id, ["status"] = Status, ["endstatus"] = EndStatus, ["playname"] = PlayName,
            ["rival"] = other?.Id ?? "", ["goals"] = GoalsOf(SideOf(player)), ["rivalgoals"] = GoalsOf(other),
            ["creatorname"] = Creator.Name, ["creatorteam"] = Creator.Team, ["creatornumber"] = Creator.ShirtNumber,
            ["rivalname"] = Rival?.Name ?? "", ["rivalteam"] = Rival?.Team ?? 0, ["rivalnumber"] = Rival?.ShirtNumber ?? 0,
            ["creatorlook"] = Creator.Look ?? [], ["rivallook"] = Rival?.Look ?? [],
        };
        foreach (var (key, value) in version == 1 ? CurrentPlayFor(player) : AllPlays()) view[key] = value;
        return view;
    }

    Dictionary<string, object> CurrentPlayFor(Player player) => new()
    {
        ["plays"] = Plays, ["currentplay"] = CurrentPlay, ["waitingyou"] = OnTurn(CurrentPlay)?.Id == player.Id,
        ["playtype"] = PlayType.ATTACK, ["result"] = Result, ["difficulty"] = Difficulty, ["canbegoal"] = true,
        ["creatorready"] = Creator.IsReady, ["rivalready"] = Rival?.IsReady ?? false, ["intermediates"] = Intermediates,
    };

    Dictionary<string, object> AllPlays() => new()
    {
        ["creatorid"] = Creator.Id, ["rivalid"] = Rival?.Id ?? "", ["roomid"] = RoomId,
        ["plays"] = Enumerable.Range(0, Rival is null ? 0 : Plays)
            .Select(play => new { PlayType = PlayType.ATTACK, PlayName, Difficulty, CanBeGoal = true, UserId = OnTurn(play)!.Id }).ToList(),
    };
}
