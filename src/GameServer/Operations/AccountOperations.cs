using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Identity;

namespace GameServer;

/// <summary>
/// New accounts, logins and new passwords. These come without a session, so each address has only so many attempts: a few at one account's
/// password, and more in all, for several players may share it.
/// </summary>
sealed class AccountOperations(Store store, Keys keys, Sessions sessions, Drive drive, ServerOptions options) : IOperations
{
    const int LongestName = 32, ShortestPassword = 8, LongestPassword = 64, PlayersOfAnAddress = 6;

    sealed record Payload(string Name, string Password, string Platform, string Email = "");

    static readonly PasswordHasher<string> hasher = new();
    readonly Attempts guesses = new(options.Time, options.AttemptsAMinute);
    readonly Attempts attempts = new(options.Time, options.AttemptsAMinute * PlayersOfAnAddress);

    public void Offer(Gate gate)
    {
        Open(HttpMethods.Post, "/loginuser", Create);
        Open(HttpMethods.Post, "/login", Login);
        Open(HttpMethods.Post, "/resetpassword", AskForReset);
        Open(HttpMethods.Get, "/resetpassword/{id}", ConfirmReset);

        void Open(string method, string path, Func<Request, object> operation) => gate.Map(method, path, http =>
        {
            attempts.Count($"{http.Connection.RemoteIpAddress}");
            return 0;
        }, operation);
    }

    object Create(Request request)
    {
        drive.CheckSpace();
        var user = Unseal(request);
        var hash = hasher.HashPassword(user.Name, user.Password);
        var isNew = store.Atomically(() => store.Change(
            "INSERT OR IGNORE INTO accounts (name, platform, email, hash) VALUES ($1, $2, $3, $4)",
            user.Name, user.Platform, user.Email, hash));
        return isNew ? Gate.Done : throw new Refusal(USER_ALREADY_EXIST);
    }

    object Login(Request request)
    {
        var user = Checked(new(request.Field("name"), request.Field("password"), request.Field("platform")));
        var account = Find(user.Name);
        var guess = $"{request.From} {user.Name}";
        guesses.Count(guess);
        if (hasher.VerifyHashedPassword(user.Name, account["hash"], user.Password) == PasswordVerificationResult.Failed)
            throw new Refusal(USER_INCORRECT_PASSWORD);
        guesses.Forgive(guess);
        attempts.Forgive($"{request.From}");
        request.SetSession(sessions.Open(long.Parse(account["id"])));
        return Gate.Done;
    }

    /// <summary>
    /// Anybody can ask, so the old password holds until the account's owner has confirmed. The server sends no mail itself: it leaves the
    /// letter in its folder "outbox".
    /// </summary>
    object AskForReset(Request request)
    {
        var user = Unseal(request);
        var account = Find(user.Name);
        var (hash, token) = (hasher.HashPassword(user.Name, user.Password), Store.NewId() + Store.NewId());
        var letter = $"To: {account["email"]}\nSubject: Your new password\n\n"
            + $"To confirm the new password of {user.Name}, open /resetpassword/{token} on the game server.\n";
        return store.Atomically(() =>
        {
            store.Change("UPDATE accounts SET nexthash = $2, token = $3 WHERE name = $1", user.Name, hash, token);
            Storage.WriteSafely(Path.Combine(options.Folder, "outbox", $"{account["id"]}.txt"), Encoding.UTF8.GetBytes(letter));
            return Gate.Done;
        });
    }

    object ConfirmReset(Request request)
    {
        var account = store.Atomically(() =>
            store.Text("UPDATE accounts SET hash = nexthash, nexthash = NULL, token = NULL WHERE token = $1 RETURNING id", request.Id));
        sessions.CloseAll(long.Parse(account ?? throw new Refusal(USER_DOESNT_EXIST)));
        return "Your new password holds from now on.";
    }

    Dictionary<string, string> Find(string name) =>
        store.Reading(() => store.Row("SELECT * FROM accounts WHERE name = $1", name)) ?? throw new Refusal(USER_DOESNT_EXIST);

    Payload Unseal(Request request) => Checked(Request.Parse<Payload>(keys.Open(request.Field("data")), USER_INCORRECT_PARAMETERS));

    static Payload Checked(Payload user)
    {
        if (user.Name.Length is 0 or > LongestName || user.Password.Length is < ShortestPassword or > LongestPassword
            || (user.Name + user.Email).Any(char.IsControl)) throw new Refusal(USER_INCORRECT_PARAMETERS);
        return user.Platform is "" or "android" or "ios" ? user : throw new Refusal(USER_UNKNOWN_PLATFORM);
    }
}
