namespace Game.Services;

/// <summary>What is read and written without a named function. A failure drops the request.</summary>
partial class PlayfabManager
{
    public override void GetTitleData(Action<Dictionary<string, string>> onSuccess) => GetTitleData(onSuccess, null);

    public void GetTitleData(Action<Dictionary<string, string>> onSuccess, Action? onFailed) =>
        Ask(ServiceOperation.GetTitleData, new { }, answer =>
        {
            Write("GetTitleData SUCCESS");
            onSuccess(answer.Texts());
        }, error => FailLoudly(error, "GetTitleData", onFailed));

    public void GetCurrencyStatus(Action<ZVCurrencyStatusResult> onResult, Action? onFailed = null) =>
        Ask(ServiceOperation.GetInventory, new { }, answer =>
        {
            var balances = answer.GetProperty("Balances").Read<Dictionary<string, int>>()!;
            onResult(new() { Coins = balances.GetValueOrDefault(COINS), Gems = balances.GetValueOrDefault(GEMS) });
        }, error => FailLoudly(error, "GetCurrencyStatus", onFailed));

    /// <summary>Texts by key. Without keys: all there are.</summary>
    public void GetUserData(Action<Dictionary<string, string>> onResult, Action onError, params string[] keys) =>
        ReadData(ServiceOperation.GetUserData, "GetUserData", onResult, onError, keys);

    /// <summary>What only the service may change.</summary>
    public void GetReadOnlyUserData(Action<Dictionary<string, string>> onResult, Action onError, params string[] keys) =>
        ReadData(ServiceOperation.GetReadOnlyData, "GetReadOnlyUserData", onResult, onError, keys);

    void ReadData(string operation, string logName, Action<Dictionary<string, string>> onResult, Action onError, string[] keys)
    {
        var line = $"{logName} [{(keys.Length > 0 ? "Specified keys" : "All values")}]";
        Ask(operation, keys.Length > 0 ? new { Keys = keys } : new { }, answer =>
        {
            Write($"{line} successful.");
            onResult(answer.Texts());
        }, error => FailLoudly(error, line, onError));
    }

    public void GetDisplayName(Action<string> onDisplayNameReturned, Action? onFailed = null) =>
        Ask(ServiceOperation.GetAccountInfo, new { }, answer =>
        {
            Write("GetDisplayName SUCCESSFUL");
            onDisplayNameReturned(DisplayName = answer.GetProperty("DisplayName").GetString() ?? "");
        }, error => Fail(error, "GetDisplayName", onFailed));

    public void UpdateDisplayName(string name) =>
        Ask(ServiceOperation.SetDisplayName, new { DisplayName = name }, answer => Write("UpdateDisplayName successful."),
            error => FailLoudly(error, "UpdateDisplayName"));

    void FailLoudly(ServiceAnswer error, string logName, Action? onFailed = null) => Fail(error, logName, onFailed, WriteError);
}
