using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online.Records;

/// <summary>An online match with all its plays. Its creator searched first; the rival found him.</summary>
public sealed record MatchV2
{
    public string? Id { get; init; }
    public MatchStatus Status { get; init; }
    public string? Rival { get; init; }
    public string? CurrentPlayName { get; init; }
    /// <summary>Of the player who asked.</summary>
    public int Goals { get; init; }
    public int RivalGoals { get; init; }
    public Play[] Plays { get; init; } = [];
    public MatchEndDescription EndStatus { get; init; }
    /// <summary>None or empty while nobody has joined.</summary>
    public string? RivalId { get; init; }
    public string? CreatorId { get; init; }
    public int CreatorTeam { get; init; }
    public int RivalTeam { get; init; }
    public string? RivalName { get; init; }
    public string? CreatorName { get; init; }
    public string? RoomId { get; init; }
    /// <summary>Numbers and looks are told by the server only, not in the room. 0 and empty from one that does not know them.</summary>
    public int CreatorNumber { get; init; }
    public int RivalNumber { get; init; }
    public Dictionary<string, string> CreatorLook { get; init; } = [];
    public Dictionary<string, string> RivalLook { get; init; } = [];

    public static MatchV2 Of(Fields json) => new()
    {
        Id = json["id"].TextOrNone,
        Status = json["status"].Member<MatchStatus>(),
        Rival = json["rival"].TextOrNone,
        CurrentPlayName = json["playname"].TextOrNone,
        Goals = json["goals"].Whole,
        RivalGoals = json["rivalgoals"].Whole,
        Plays = [.. json["plays"].Items.Select(Play.Of)],
        EndStatus = json["endstatus"].Member<MatchEndDescription>(),
        RivalId = json["rivalid"].TextOrNone,
        CreatorId = json["creatorid"].TextOrNone,
        CreatorTeam = json["creatorteam"].Whole,
        RivalTeam = json["rivalteam"].Whole,
        RivalName = json["rivalname"].TextOrNone,
        CreatorName = json["creatorname"].TextOrNone,
        RoomId = json["roomid"].TextOrNone,
        CreatorNumber = json["creatornumber"].Whole,
        RivalNumber = json["rivalnumber"].Whole,
        CreatorLook = json["creatorlook"].Texts,
        RivalLook = json["rivallook"].Texts,
    };
}
