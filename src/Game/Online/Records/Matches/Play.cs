using System.Text.Json;
using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online.Records;

/// <summary>One turn of an online match.</summary>
/// <param name="UserId">Who plays it. The other one watches.</param>
public sealed record Play(PlayType Type, string? PlayName, int Difficulty, bool CanBeGoal, string? UserId)
{
    public static Play Of(Fields json) => json["playtype"].TextOrNone is null
        ? throw new JsonException("a play has no type")
        : new(json["playtype"].Member<PlayType>(), json["playname"].TextOrNone, json["difficulty"].Whole, json["canbegoal"].Flag,
            json["userid"].TextOrNone);
}
