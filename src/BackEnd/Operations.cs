using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace BackEnd;

/// <summary>What can be asked of the service, apart from how the question comes.</summary>
sealed class Operations(Store store)
{
    const string TestTitle = "touchline-tests";
    const int IdBytes = 8;

    /// <summary>The id of the account that is logged in.</summary>
    string? session;

    /// <summary>Answers with a JSON text.</summary>
    public string Run(string operation, string arguments)
    {
        var asked = new Asked(JsonElement.Parse(arguments));
        return Text(operation switch
        {
            ServiceOperation.Login => Login(asked.Get<string>("TitleId"), asked.Get<string>("DeviceId"), asked.Get<bool>("CreateAccount")),
            ServiceOperation.GetTitleData => Chosen(TitleData.Texts, asked),
            ServiceOperation.GetTime => new { Time = Clock.Service },
            ServiceOperation.GetCatalog => new { Catalog = Catalog.All },
            ServiceOperation.GetStore => Store(asked.Get<string>("StoreId")),
            ServiceOperation.GetReadOnlyData when asked.Has("AccountId") =>
                Chosen(PublicData.Of(Load(asked.Get<string>("AccountId"))), asked),
            ServiceOperation.GetReadOnlyData => Change(account => Chosen(PublicData.Of(account), asked)),
            ServiceOperation.GetUserData => Change(account => Chosen(account.UserData, asked)),
            ServiceOperation.SetUserData => Change(account => FunctionTable.Call(account, operation, asked)!),
            ServiceOperation.GetAccountInfo => Change(account => new { AccountId = account.Id, account.DisplayName, account.FirstLogin }),
            ServiceOperation.SetDisplayName =>
                Change(account => new { DisplayName = account.DisplayName = asked.Get<string>("DisplayName") }),
            ServiceOperation.GetInventory => Change(Inventory),
            ServiceOperation.GetLeaderboard => Change(account => Leaderboard.Of(store.All().Select(Read), account, asked)),
            ServiceOperation.GetFriends => new { Friends = Array.Empty<object>() },
            ServiceOperation.Run => Change(account => new { Result = RunFunction(account, asked) }),
            _ => throw new Refusal(ServiceError.UnknownOperation, $"there is no operation '{operation}'")
        });
    }

    /// <summary>The game may send a question with a receipt again when it got no answer. It is done once.</summary>
    static object? RunFunction(Account account, Asked asked)
    {
        return asked.Has("Receipt") ? account.DoOnce(asked.Get<string>("Receipt"), Call) : Call();

        object? Call() => FunctionTable.Call(account, asked.Get<string>("Function"), asked.Within("Arguments"));
    }

    object Login(string title, string device, bool createAccount)
    {
        var id = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{title}\n{device}")), 0, IdBytes);
        return store.InOneStep(() =>
        {
            var known = store.Read(id);
            if (known is null && !createAccount) throw new Refusal(ServiceError.NoAccount, "this device has no account");
            var account = known is null ? new() { Id = id, IsTester = title == TestTitle, FirstLogin = Clock.Service } : Read(known);
            account.GoOn(Clock.Service);
            account.Collection.SkipUnknownCards();
            // A day that lacks a card is dealt anew, or it could not be shown.
            if (CardDatabase.Rarities[..3].Any(rarity => Collection.IsUnknown(account.Shop.Cards.GetValueOrDefault(rarity, ""))))
                account.Shop.Ends = default;
            // The game may have ended between paying for a box, opening it and showing its cards.
            new BoxFunctions { Account = account }.OpenPaidBoxes();
            account.Collection.TakeAll();
            store.Write(id, Text(account));
            session = id;
            // A mere check for an account must not use up the news: the game shows it only after a real login.
            return new
            {
                AccountId = id,
                WasRestored = createAccount && store.TakeNewsOfRestore(),
                DamagedFilesIn = createAccount ? store.TakeNewsOfLoss() : null,
            };
        });
    }

    /// <summary>Whatever was changed is kept when all of it went well, and only then.</summary>
    object Change(Func<Account, object> change)
    {
        var id = session ?? throw new Refusal(ServiceError.NotLoggedIn, "nobody is logged in");
        // An account that cannot be read must not get into the copy.
        store.CopyOncePerDay(check: () => Load(id));
        var hasCareerBegun = false;
        var result = store.InOneStep(() =>
        {
            var account = Load(id);
            var hadCareer = account.Career.HasStarted;
            account.GoOn(Clock.Service);
            var answer = change(account);
            hasCareerBegun = account.Career.HasStarted && !hadCareer;
            if (account.IsDeleted) store.Delete(id);
            else store.Write(id, Text(account));
            return answer;
        });
        // Today's copy still holds the empty account, so it is taken again.
        if (hasCareerBegun) Copy();
        return result;
    }

    public Account? Peek()
    {
        if (session is not { } id) return null;
        var account = Load(id);
        account.GoOn(Clock.Service);
        return account;
    }

    /// <summary>Takes a new copy of the store. A failure is only logged, and the older copy stays.</summary>
    public void Copy()
    {
        if (session is not { } id) return;
        try { store.Copy(check: () => Load(id)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SqliteException or Refusal)
        {
            Log.Write("ACCOUNTS", $"the store could not be copied: {error.Message}", LogLevel.Warning);
        }
    }

    Account Load(string id) => Read(store.Read(id) ?? throw new Refusal(ServiceError.NoAccount, $"there is no account '{id}'"));

    static Account Read(string state)
    {
        try { return JsonSerializer.Deserialize<Account>(state) ?? throw new JsonException("the account is empty"); }
        catch (JsonException error) { throw BackEnd.Store.Damage(error.Message); }
    }

    static object Inventory(Account account) => new
    {
        Items = account.Collection.Cards.Keys
            .Select(id => new { ItemId = id, ItemInstanceId = $"{account.Id}-{id}", ItemClass = CardDatabase.Card(id).Class }),
        Balances = new { CO = account.Wallet.Coins, GE = account.Wallet.Gems },
        SecondsToRecharge = new { }
    };

    static object Store(string id) =>
        new { StoreId = id, Store = Catalog.Stores.TryGetValue(id, out var entries) ? entries : throw Refusal.NotFound($"store '{id}'") };

    static object Chosen(IReadOnlyDictionary<string, string> texts, Asked asked) =>
        asked.Has("Keys") ? texts.IntersectBy(asked.Get<string[]>("Keys"), pair => pair.Key).ToDictionary() : texts;

    static string Text(object value) => JsonSerializer.Serialize(value);
}
