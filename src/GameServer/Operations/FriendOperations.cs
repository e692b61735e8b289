namespace GameServer;

/// <summary>Codes that are typed in: a friend's, and a gift's.</summary>
sealed class FriendOperations(Store store, Players players, Catalogue catalogue) : IOperations
{
    const int MostFriends = 100;

    public void Offer(Gate gate)
    {
        gate.Get("/user/friendcode", request => new { FriendCode = players.Current(request)["friendcode"] });
        gate.Post("/user/addfriend/{id}", AddFriend);
        gate.Post("/user/gift/{id}", Redeem);
    }

    object AddFriend(Request request)
    {
        var own = players.Current(request);
        var friend = players.Where("friendcode = $1", request.Id.Trim().ToUpperInvariant()).FirstOrDefault()
            ?? throw new Refusal(USER_PROFILE_NOT_FOUND);
        if (friend.Id == own.Id || store.Number("SELECT count(*) FROM friends WHERE profile = $1", own.Id) >= MostFriends)
            throw new Refusal(USER_INCORRECT_PARAMETERS);
        store.Change("INSERT OR IGNORE INTO friends VALUES ($1, $2)", own.Id, friend.Id);
        return Gate.Done;
    }

    /// <summary>Once for each account.</summary>
    object Redeem(Request request) =>
        catalogue.Gifts.TryGetValue(request.Id, out var contents)
        && store.Change("INSERT OR IGNORE INTO gifts VALUES ($1, $2)", request.Account, request.Id)
            ? new { contents }
            : throw new Refusal(ITEM_NOT_FOUND);
}
