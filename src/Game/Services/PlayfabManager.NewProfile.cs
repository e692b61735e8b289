using System.Runtime.CompilerServices;

namespace Game.Services;

/// <summary>Empties an account and fills it for a new career.</summary>
partial class PlayfabManager
{
    const int NewProfile = 0;

    public void CheckIfNewProfile(Action onNewProfile, Action onExistingProfile, Action? onFailed = null) =>
        Account.Call<ZVCloudScriptResult>("CheckIfNewProfile", null,
            answer => (answer.Result == NewProfile ? onNewProfile : onExistingProfile)(), onFailed);

    /// <summary>Each step waits for the one before. A step that fails is offered again.</summary>
    public void InitializeEverything(Action? onFinished = null) =>
        InTurn([ClearUserInventory, SetUpInitialInventory, SetUpInitialContract, SetUpInitialRelations, SetUpInitialSkills,
            SetupInitialUserData, SetNotNewProfile], onFinished);

    static void InTurn(Action<Action>[] steps, Action? onFinished)
    {
        if (steps is [var first, .. var rest]) first(() => InTurn(rest, onFinished));
        else onFinished?.Invoke();
    }

    /// <summary>The service empties a large inventory in portions, and says when it has finished.</summary>
    public void ClearUserInventory(Action onFinished)
    {
        void Again() => ClearUserInventory(onFinished);
        Ask(ServiceOperation.Run, new { Function = "ClearUserInventory" }, answer =>
        {
            switch ((ResultCodes)answer.GetProperty("Result").Read<ZVCloudScriptResult>()!.Result)
            {
                case ResultCodes.ClearInventoryNotFinished:
                    Write("ClearUserInventory SUCCESSFUL -> Recursive in progress...");
                    Again();
                    break;
                case ResultCodes.ClearInventoryFinished:
                    Write("ClearUserInventory SUCCESSFUL");
                    onFinished();
                    break;
            }
        }, error => Fail(error, "ClearUserInventory", () => OfferRetry(Again)));
    }

    public void SetUpInitialInventory(Action? onSuccess) => Insist("SetUpInitialInventory", onSuccess);
    public void SetUpInitialContract(Action? onSuccess) => Insist("InitContract", onSuccess);
    public void SetUpInitialRelations(Action? onSuccess) => Insist("InitRelations", onSuccess);
    public void SetUpInitialSkills(Action? onSuccess) => Insist("InitSkills", onSuccess);

    public void SetupInitialUserData(Action? onSuccess)
    {
        Insist("InitializeNewProfileReadOnlyData", onSuccess, "InitializeNewProfileReadOnlyData");
        Insist("InitializeNewProfilePublicData", null, "InitializeNewProfilePublicData");
        Insist("ResetExtra", null, "ResetCurrency");
    }

    public void SetNotNewProfile(Action? onSuccess) => Insist("SetNotNewProfile", onSuccess);

    /// <summary>A career cannot do without any of its steps.</summary>
    void Insist(string function, Action? onSuccess, [CallerMemberName] string logName = "") =>
        Account.Call(function, null, onSuccess, () => OfferRetry(() => Insist(function, onSuccess, logName)), logName);
}
