using System.Text.Json;

namespace GameServer;

/// <summary>Pairs players, keeps their matches, and gives the points.</summary>
sealed class Matches(Store store, Players players, ServerOptions options)
{
    const int PointsForWin = 3, PointsForDraw = 1;

    readonly WaitingList waiting = new(options.Time);

    public OnlineMatch Of(Player player)
    {
        var match = Load(player.Match) ?? throw new Refusal(USER_NOT_IN_A_MATCH);
        if (match.Status == MatchStatus.WAITING_RIVAL) waiting.Keep(match.Id);
        return match;
    }

    public OnlineMatch FindOrCreate(Player player, int version)
    {
        if (Load(player.Match) is { Status: not MatchStatus.ENDED } old)
        {
            if (version == 1 && old.Rival is not null) throw new Refusal(USER_ALREADY_IN_A_MATCH);
            // His last match is still open, but its room went with his game: it is ended, as he cannot return to it.
            End(old, old.Rival is null ? MatchEndDescription.CANCELLED : MatchEndDescription.RAGEQUIT);
        }
        var match = Waiting(player, version);
        if (match is null)
        {
            match = new() { Id = Store.NewId(), Version = version, Plays = options.PlaysOfAMatch, Creator = OnlineMatch.Side.Of(player) };
            waiting.Keep(match.Id);
        }
        else
        {
            (match.Rival, match.Status) = (OnlineMatch.Side.Of(player), MatchStatus.WAITING_PLAY);
            waiting.Remove(match.Id);
        }
        store.Change("UPDATE profiles SET match = $2 WHERE id = $1", player.Id, match.Id);
        Save(match);
        return match;
    }

    OnlineMatch? Waiting(Player searcher, int version) => waiting.OldestFirst().Select(Load).FirstOrDefault(match =>
        match is { Status: MatchStatus.WAITING_RIVAL } && match.Version == version
        && players.Any(match.Creator.Id).Account != searcher.Account);

    /// <summary>Only a match that was played to its end gives points: the server cannot tell who left another.</summary>
    public void End(OnlineMatch match, MatchEndDescription how)
    {
        (match.Status, match.EndStatus, match.Room) = (MatchStatus.ENDED, how, null);
        waiting.Remove(match.Id);
        Save(match);
        if (how != MatchEndDescription.NORMAL) return;
        Credit(match.Creator, match.Rival!);
        Credit(match.Rival!, match.Creator);
    }

    void Credit(OnlineMatch.Side side, OnlineMatch.Side other) => store.Change("UPDATE profiles SET points = points + $2 WHERE id = $1",
        side.Id, side.Goals > other.Goals ? PointsForWin : side.Goals == other.Goals ? PointsForDraw : 0);

    public void Save(OnlineMatch match) => store.Change("REPLACE INTO matches VALUES ($1, $2)", match.Id, JsonSerializer.Serialize(match));

    OnlineMatch? Load(string id) =>
        store.Text("SELECT json FROM matches WHERE id = $1", id) is { } json ? JsonSerializer.Deserialize<OnlineMatch>(json) : null;
}
