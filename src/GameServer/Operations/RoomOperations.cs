using System.Net;
using System.Security.Cryptography;

namespace GameServer;

/// <summary>
/// Tells the rival where the creator waits. A room bears its match's identifier as its name, and only those two learn of it.
/// </summary>
sealed class RoomOperations(Matches matches, Players players) : IOperations
{
    public void Offer(Gate gate)
    {
        gate.Post("/rooms", Create);
        gate.Post("/v2/match/{id}", Announce);
        gate.Get("/rooms", List);
        gate.Post("/rooms/{id}/join", Join);
    }

    object Create(Request request)
    {
        var (match, port) = (Hosted(request), request.Amount("port"));
        if (request.Field("name") != match.Id || port is 0 or > IPEndPoint.MaxPort) throw new Refusal(USER_INCORRECT_PARAMETERS);
        var id = BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(sizeof(ulong)));
        match.Room = new($"{id}", IPAddress.IsLoopback(request.From) ? "" : $"{request.From}", port, Store.NewId() + Store.NewId());
        matches.Save(match);
        return match.Room;
    }

    object Announce(Request request)
    {
        var match = Hosted(request);
        match.RoomId = match.Room?.Id == request.Id ? request.Id : throw new Refusal(USER_INCORRECT_PARAMETERS);
        matches.Save(match);
        return match.RoomId;
    }

    object List(Request request) =>
        matches.Of(players.Current(request)) is { Room: { } room } match && match.Id == request.Field("name")
            ? new[] { new { room.Id } } : [];

    object Join(Request request)
    {
        var player = players.Current(request);
        return matches.Of(player) is { Room: { } room } match && room.Id == request.Id && match.Rival?.Id == player.Id
            ? room
            : throw new Refusal(USER_NOT_IN_A_MATCH);
    }

    OnlineMatch Hosted(Request request)
    {
        var player = players.Current(request);
        var match = matches.Of(player);
        if (match.Status == MatchStatus.ENDED) throw new Refusal(USER_NOT_IN_A_MATCH);
        return match.Creator.Id == player.Id ? match : throw new Refusal(PLAY_NOT_PLAYER_TURN);
    }
}
