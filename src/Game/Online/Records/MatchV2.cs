/*
 * Reads a whole online match from one JSON object. The message checks that the answer is an object
 * and passes it to MatchV2.Of, which copies the match's own fields and calls Play.Of for each item
 * under plays. The properties are init-only, so a new state of the match means a new MatchV2, not
 * a change to the old one.
 */
using System.Text.Json;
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
    /// <summary>
    /// Keeps the order in which the server lists the plays, and is empty rather than null in a
    /// match made without Of.
    /// </summary>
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
    };
}

/// <param name="UserId">Who plays it. The other one watches.</param>
public sealed record Play(PlayType Type, string? PlayName, int Difficulty, bool CanBeGoal, string? UserId)
{
    /// <summary>
    /// The type is checked before it is converted, so a play without one stops the reading of the
    /// whole match with a JsonException. A missing name or user is let through as null.
    /// </summary>
    public static Play Of(Fields json) => json["playtype"].TextOrNone is null
        ? throw new JsonException("a play has no type")
        : new(json["playtype"].Member<PlayType>(), json["playname"].TextOrNone, json["difficulty"].Whole, json["canbegoal"].Flag,
            json["userid"].TextOrNone);
}

public sealed class MatchAPIDataMessageV2 : KamunoAPIBaseMessage
{
    /// <summary>
    /// Starts as a blank match, so readers get an object and not null before an answer is taken.
    /// </summary>
    public MatchV2 Match { get; private set; } = new();

    protected override void Take(Fields answer) => Match = MatchV2.Of(answer.MustBeObject());
}
