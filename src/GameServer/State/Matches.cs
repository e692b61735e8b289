using System.Text.Json;

namespace GameServer;

/// <summary>Pairs players, keeps their matches, and gives the points.</summary>
sealed class Matches(Store store, Players players, ServerOptions options)
{
    const int PointsForWin = 3, PointsForDraw = 1;
    /// <summary>Two games notice a broken line within a few seconds of each other.</summary>
    static readonly TimeSpan timeToObject = TimeSpan.FromSeconds(30);

    /// <summary>The referee ends a play by then.</summary>
    static readonly TimeSpan longestPlay = TimeSpan.FromSeconds(90);

    /// <summary>What another's game draws him by. No word of it is longer than this, unless somebody wants to fill the disk.</summary>
    const int LongestLook = 32;
    static readonly string look = string.Join(", ",
        new[] { "HairStyle", "HairColor", "FacialHairStyle", "FacialHairColor", "SkinColor", "EquippedBoots" }
            .Select(part => $"substr(text ->> '$.{part}', 1, {LongestLook}) {part}"));

    readonly WaitingList waiting = new(options.Time);
    /// <summary>The open matches that began since the server's start. It may have missed the end of any other.</summary>
    readonly HashSet<string> followed = [];

    public OnlineMatch Of(Player player)
    {
        var match = Load(player.Match) ?? throw new Refusal(USER_NOT_IN_A_MATCH);
        if (match.Status == MatchStatus.WAITING_RIVAL) waiting.Keep(match.Id);
        return match;
    }

    public OnlineMatch FindOrCreate(Player player, int version)
    {
        var old = Load(player.Match);
        var other = player.Id == old?.Creator.Id ? old.Rival : old?.Creator;
        if (old is { Status: not MatchStatus.ENDED })
        {
            if (version == 1 && old.Rival is not null) throw new Refusal(USER_ALREADY_IN_A_MATCH);
            // His last match is still open, but its room went with his game: he cannot return to it.
            BreakOff(old, stayed: followed.Contains(old.Id) ? other : null);
        }
        var match = Waiting(player, version);
        if (match is null)
        {
            match = new() { Id = Store.NewId(), Version = version, Plays = options.PlaysOfAMatch, Creator = NewSide(player) };
            waiting.Keep(match.Id);
        }
        else
        {
            (match.Rival, match.Status) = (NewSide(player), MatchStatus.WAITING_PLAY);
            waiting.Remove(match.Id);
            followed.Add(match.Id);
        }
        store.Change("UPDATE profiles SET match = $2 WHERE id = $1", player.Id, match.Id);
        // The other one may still ask how his last match ended, or report it.
        store.Change("DELETE FROM matches WHERE id = $1 AND NOT EXISTS (SELECT 1 FROM profiles WHERE id = $2 AND match = $1)",
            player.Match, other?.Id ?? "");
        Save(match);
        return match;
    }

    OnlineMatch.Side NewSide(Player player) => new(player.Id, player.Name, player.Number("club"),
        store.Number("SELECT text ->> '$.Number' FROM texts WHERE profile = $1 AND kind = 'data'", player.Id),
        store.Row($"SELECT {look} FROM texts WHERE profile = $1 AND kind = 'data'", player.Id));

    /// <summary>As one of the two is told it. As long as the other one may still object, nobody has won.</summary>
    public Dictionary<string, object> Describe(OnlineMatch match, Player player)
    {
        var view = match.SeenBy(player, version: 2);
        if (match.Abandoned is { } claim && IsWithin(claim, timeToObject)) view["status"] = MatchStatus.WAITING_CHECK;
        return view;
    }

    OnlineMatch? Waiting(Player searcher, int version) => waiting.OldestFirst().Select(Load).FirstOrDefault(match =>
        match is { Status: MatchStatus.WAITING_RIVAL } && match.Version == version
        && players.Any(match.Creator.Id).Account != searcher.Account);

    /// <summary>
    /// Whether the creator may still report the end. A rival who says that he has left does not keep him from it, or whoever is about to
    /// lose would say so. Nor does a rival who searches anew, before the creator's game could send the result. It may come days later, if
    /// nobody has won meanwhile.
    /// </summary>
    public bool IsOpen(OnlineMatch match) => match.Status == MatchStatus.WAITING_PLAY
        || (match.Abandoned is { } claim && (claim.Winner == "" || IsWithin(claim, longestPlay * match.Plays)));

    bool IsWithin(OnlineMatch.Claim claim, TimeSpan time) => options.Time.GetUtcNow() - claim.Since <= time;

    /// <summary>The match was played to its end.</summary>
    public void Finish(OnlineMatch match)
    {
        Withdraw(match);
        End(match, MatchEndDescription.NORMAL);
        Credit(match.Creator, match.Rival!);
        Credit(match.Rival!, match.Creator);
    }

    /// <summary>Ends a match before its time. Who leaves one that has begun loses it.</summary>
    /// <param name="stayed">The one who is still there. Nobody wins without him, but the creator may still report the end.</param>
    public void BreakOff(OnlineMatch match, OnlineMatch.Side? stayed)
    {
        var hasBegun = match.HasBegun();
        if (hasBegun) match.Abandoned = new(stayed?.Id ?? "", options.Time.GetUtcNow());
        End(match, hasBegun && stayed is not null ? MatchEndDescription.RAGEQUIT : MatchEndDescription.CANCELLED);
        if (hasBegun && stayed is not null) AddPoints(stayed.Id, PointsForWin);
    }

    /// <summary>
    /// Both say that the other has left: it was the line between them that broke, and nobody has won. The creator may say so until the
    /// match would be over, or a rival who is about to lose would say it first, and cut the line later. False when there is nothing to take
    /// back, or no longer.
    /// </summary>
    public bool TakeBack(OnlineMatch match, Player player)
    {
        if (match.Abandoned is not { } claim || claim.Winner == player.Id) return false;
        if (!(player.Id == match.Creator.Id ? IsOpen(match) : IsWithin(claim, timeToObject))) return false;
        Withdraw(match);
        End(match, MatchEndDescription.CANCELLED);
        return true;
    }

    /// <summary>Nobody has left after all.</summary>
    void Withdraw(OnlineMatch match)
    {
        if (match.Abandoned is { } claim) AddPoints(claim.Winner, -PointsForWin);
        match.Abandoned = null;
    }

    void End(OnlineMatch match, MatchEndDescription how)
    {
        (match.Status, match.EndStatus, match.Room) = (MatchStatus.ENDED, how, null);
        waiting.Remove(match.Id);
        followed.Remove(match.Id);
        Save(match);
    }

    void Credit(OnlineMatch.Side side, OnlineMatch.Side other) =>
        AddPoints(side.Id, side.Goals > other.Goals ? PointsForWin : side.Goals == other.Goals ? PointsForDraw : 0);

    /// <summary>A week may have been closed since the points were given that are taken back.</summary>
    void AddPoints(string profile, int points) =>
        store.Change("UPDATE profiles SET points = max(0, points + $2) WHERE id = $1", profile, points);

    public void Save(OnlineMatch match) => store.Change("REPLACE INTO matches VALUES ($1, $2)", match.Id, JsonSerializer.Serialize(match));

    OnlineMatch? Load(string id) =>
        store.Text("SELECT json FROM matches WHERE id = $1", id) is { } json ? JsonSerializer.Deserialize<OnlineMatch>(json) : null;
}
