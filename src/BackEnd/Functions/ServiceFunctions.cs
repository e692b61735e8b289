using System.Text.Json;

namespace BackEnd;

/// <summary>What any game could ask of its service.</summary>
sealed class ServiceFunctions : AccountFunctions
{
    static readonly object notForPlayers = new { Result = 405 };

    public object GetMaintenanceInfo() => new { Enabled = false, EnabledByDate = false, RemainingSeconds = 0 };
    public object GetTags() => new { Tags = Account.IsTester ? new[] { "tester" } : [] };
    public object UpdateExtraData() => Done;

    public object GiveHardCoins(int Amount) => ForTesters(() => Account.Wallet.Change(gems: Amount));
    public object GiveSoftCoins(int Amount) => ForTesters(() => Account.Wallet.Change(coins: Amount));

    public object DeletePlayer() => ForTesters(() => Account.IsDeleted = true);

    object ForTesters(Action action)
    {
        if (!Account.IsTester) return notForPlayers;
        action();
        return Done;
    }

    public object UploadDataModel(string Data)
    {
        Account.StoredModel = JsonElement.Parse(Data).GetRawText();
        return Done;
    }

    public object GetDataModel(string Data) => JsonElement.Parse(Account.StoredModel);
}
