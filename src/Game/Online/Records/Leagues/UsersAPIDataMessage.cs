namespace Game.Online.Records;

/// <summary>The answer with the members of a league.</summary>
public sealed class UsersAPIDataMessage : KamunoAPIBaseMessage
{
    public List<User> UsersList { get; private set; } = [];

    protected override void Take(Fields answer) => UsersList =
        [.. answer.MustBeArray().Items.Select(user =>
            new User(user["id"].TextOrNone, user["name"].TextOrNone, user["platform"].TextOrNone))];
}
