using System.Text.Json;

namespace Game.Services;

/// <summary>Empties an account and fills it for a new career.</summary>
partial class PlayfabManager
{
    const int NewProfile = 0;

    public void CheckIfNewProfile(Action onNewProfile, Action onExistingProfile, Action? onFailed = null) =>
        Call<ZVCloudScriptResult>("CheckIfNewProfile", null, answer => (answer.Result == NewProfile ? onNewProfile : onExistingProfile)(), onFailed);

    /// <summary>Each step waits for the one before. A step that fails is offered again.</summary>
    public void InitializeEverything(Action? onFinished = null) =>
        ClearUserInventory(() => SetUpInitialInventory(() => SetUpInitialContract(() => SetUpInitialRelations(() => SetUpInitialSkills(() => SetupInitialUserData(() => SetNotNewProfile(onFinished)))))));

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

    public void SetUpInitialInventory(Action? onSuccess) => Call("SetUpInitialInventory", null, onSuccess, () => OfferRetry(() => SetUpInitialInventory(onSuccess)));
    public void SetUpInitialContract(Action? onSuccess) => Call("InitContract", null, onSuccess, () => OfferRetry(() => SetUpInitialContract(onSuccess)));
    public void SetUpInitialRelations(Action? onSuccess) => Call("InitRelations", null, onSuccess, () => OfferRetry(() => SetUpInitialRelations(onSuccess)));
    public void SetUpInitialSkills(Action? onSuccess) => Call("InitSkills", null, onSuccess, () => OfferRetry(() => SetUpInitialSkills(onSuccess)));

    public void SetupInitialUserData(Action? onSuccess)
    {
        Call("InitializeNewProfileReadOnlyData", null, onSuccess, () => OfferRetry(() => SetupInitialUserData(onSuccess)), "InitializeNewProfileReadOnlyData");
        Call("InitializeNewProfilePublicData", logName: "InitializeNewProfilePublicData");
        Call("ResetExtra", logName: "ResetCurrency");
    }

    public void SetNotNewProfile(Action? onSuccess) => Call("SetNotNewProfile", null, onSuccess, () => OfferRetry(() => SetNotNewProfile(onSuccess)));
}
