using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace BackEnd;

/// <summary>What can be asked of the service, apart from how the question comes.</summary>
sealed class Operations(Store store)
{
    const string TestTitle = "touchline-tests";
    const int IdBytes = 8;

    static readonly JsonElement nothing = JsonElement.Parse("{}");

    /// <summary>Who is logged in.</summary>
    string? session;

    /// <summary>Answers with a JSON text.</summary>
    public string Run(string operation, string arguments)
    {
        using var question = JsonDocument.Parse(arguments);
        var asked = question.RootElement;
        return Text(operation switch
        {
            ServiceOperation.Login => Login(TextOf(asked, "TitleId"), TextOf(asked, "DeviceId"), asked.GetProperty("CreateAccount").GetBoolean()),
            ServiceOperation.GetTitleData => Chosen(TitleData.Texts, asked),
            ServiceOperation.GetTime => new { Time = Clock.Service },
            ServiceOperation.GetCatalog => new { Catalog = Catalog.All },
            ServiceOperation.GetStore => Store(TextOf(asked, "StoreId")),
            ServiceOperation.GetReadOnlyData when asked.TryGetProperty("AccountId", out var other) => Chosen(PublicData.Of(Load(other.GetString()!)), asked),
            ServiceOperation.GetReadOnlyData => Change(account => Chosen(PublicData.Of(account), asked)),
            ServiceOperation.GetUserData => Change(account => Chosen(account.UserData, asked)),
            ServiceOperation.SetUserData => Change(account => SetUserData(account, asked.GetProperty("Data").Deserialize<Dictionary<string, string>>()!)),
            ServiceOperation.GetAccountInfo => Change(account => new { AccountId = account.Id, account.DisplayName, account.FirstLogin }),
            ServiceOperation.SetDisplayName => Change(account => new { DisplayName = account.DisplayName = TextOf(asked, "DisplayName") }),
            ServiceOperation.GetInventory => Change(Inventory),
            ServiceOperation.GetLeaderboard => Change(account => Leaderboard.Of(store.All().Select(Read), account, asked)),
            ServiceOperation.GetFriends => new { Friends = Array.Empty<object>() },
            ServiceOperation.Run => Change(account => new { Result = FunctionTable.Call(account, TextOf(asked, "Function"), asked.TryGetProperty("Arguments", out var given) ? given : nothing), Lines = Array.Empty<string>() }),
            _ => throw new Refusal(ServiceError.UnknownOperation, $"there is no operation '{operation}'")
        });
    }

    object Login(string title, string device, bool createAccount)
    {
        store.CopyOncePerDay();
        var id = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{title}\n{device}")), 0, IdBytes);
        return store.InOneStep(() =>
        {
            if (store.Read(id) is null && !createAccount) throw new Refusal(ServiceError.NoAccount, "this device has no account");
            var account = store.Read(id) is { } known ? Read(known) : new() { Id = id, IsTester = title == TestTitle, FirstLogin = Clock.Service };
            account.GoOn(Clock.Service);
            account.Collection.TakeAll();
            store.Write(id, Text(account));
            session = id;
            return new { AccountId = id };
        });
    }

    /// <summary>Whatever was changed is kept when all of it went well, and only then.</summary>
    object Change(Func<Account, object> change) => store.InOneStep(() =>
    {
        var account = Load(session ?? throw new Refusal(ServiceError.NotLoggedIn, "nobody is logged in"));
        account.GoOn(Clock.Service);
        var answer = change(account);
        if (account.IsDeleted) store.Delete(account.Id);
        else store.Write(account.Id, Text(account));
        return answer;
    });

    Account Load(string id) => Read(store.Read(id) ?? throw new Refusal(ServiceError.NoAccount, $"there is no account '{id}'"));

    static Account Read(string state)
    {
        try { return JsonSerializer.Deserialize<Account>(state)!; }
        catch (JsonException error) { throw BackEnd.Store.Damage(error.Message); }
    }

    static object SetUserData(Account account, Dictionary<string, string> data)
    {
        foreach (var (key, value) in data) account.UserData[key] = value;
        return new { };
    }

    static object Inventory(Account account) => new
    {
        Items = account.Collection.Cards.Keys.Select(id => new { ItemId = id, ItemInstanceId = $"{account.Id}-{id}", ItemClass = CardDatabase.Card(id).Class }),
        Balances = new { CO = account.Wallet.Coins, GE = account.Wallet.Gems },
        SecondsToRecharge = new { }
    };

    static object Store(string id) => new { StoreId = id, Store = Catalog.Stores.TryGetValue(id, out var entries) ? entries : throw Refusal.NotFound($"store '{id}'") };

    static object Chosen(IReadOnlyDictionary<string, string> texts, JsonElement asked) =>
        asked.TryGetProperty("Keys", out var keys) ? texts.Where(pair => keys.EnumerateArray().Any(key => key.ValueEquals(pair.Key))).ToDictionary() : texts;

    static string TextOf(JsonElement asked, string name) =>
        asked.TryGetProperty(name, out var value) && value.GetString() is { } text ? text : throw Refusal.WrongArguments($"'{name}' is missing");

    static string Text(object value) => JsonSerializer.Serialize(value);
}
