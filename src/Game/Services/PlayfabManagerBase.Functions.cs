using System.Text.Json;

namespace Game.Services;

/// <summary>Functions of the service that any game could use: maintenance, tags, grants for testers, stored data models.</summary>
abstract partial class PlayfabManagerBase
{
    public void GetMaintenanceInfo(Action<MaintenanceInfo>? onSuccess, Action onError) =>
        RequestFunction("GetMaintenanceInfo", null,
            result => onSuccess?.Invoke(result.ValueKind == JsonValueKind.Object ? result.Read<MaintenanceInfo>()! : new()),
            () => GetMaintenanceInfo(onSuccess, onError));

    public void GetTags(Action<List<string>>? onSuccess) =>
        RequestFunction("GetTags", null, result => onSuccess?.Invoke([.. result.Read<TagsListModel>()!.Tags]), () => GetTags(onSuccess));

    public void UpdateExtraData() => RequestFunction("UpdateExtraData", null, result => { }, UpdateExtraData);

    public void GiveHardCoins(int amount, Action? onSuccess) =>
        RequestForTesters("GiveHardCoins", new { Amount = amount }, onSuccess, () => GiveHardCoins(amount, onSuccess));

    public void GiveSoftCoins(int amount, Action? onSuccess) =>
        RequestForTesters("GiveSoftCoins", new { Amount = amount }, onSuccess, () => GiveSoftCoins(amount, onSuccess));

    public void DeletePlayer() => RequestForTesters("DeletePlayer", null, null, DeletePlayer);

    public void UploadDataModel(PlayfabModel model, Action? onSuccess, Action? onError) =>
        RequestFunction("UploadDataModel", new { Data = JsonSerializer.Serialize(model, model.GetType()) }, result => onSuccess?.Invoke(),
            () => UploadDataModel(model, onSuccess, onError));

    /// <summary>The model is a JSON text.</summary>
    public void UploadComplexDataModel(string model, Action? onSuccess, Action? onError)
    {
        void Again() => UploadComplexDataModel(model, onSuccess, onError);
        RequestFunction("UploadDataModel", new { Data = model }, result =>
        {
            if (!DebugImpossibleConnection) onSuccess?.Invoke();
            else PretendFailure("UploadDataModel FAILED: ", Again);
        }, Again);
    }

    public void GetDataModel<T>(T data, Action<T>? onSuccess, Action? onError) where T : class
    {
        void Again() => GetDataModel(data, onSuccess, onError);
        if (DebugImpossibleConnection) PretendFailure("GetDataModel FAILED.", Again);
        else RequestFunction("GetDataModel", new { Data = JsonSerializer.Serialize(data) }, result => onSuccess?.Invoke(result.Read<T>()!),
            Again);
    }

    /// <summary>Data and answer are JSON texts.</summary>
    public void GetComplexDataModel(string data, Action<string>? onSuccess, Action? onError)
    {
        void Again() => GetComplexDataModel(data, onSuccess, onError);
        if (DebugImpossibleConnection) PretendFailure("GetDataModel FAILED.", Again);
        else RequestFunction("GetDataModel", new { Data = data }, result => onSuccess?.Invoke(result.ToString()), Again);
    }

    void PretendFailure(string line, Action again)
    {
        ErrorProcess(ServiceUnavailable, again);
        Write(line);
    }

    void RequestForTesters(string function, object? arguments, Action? onSuccess, Action again) => Run(function, arguments, result =>
    {
        switch (result.Read<PlayfabStandardResponseModel>()!.Result)
        {
            case RESULT_NOT_TESTER:
                WriteError($"{function} ERROR - Not tester");
                break;
            case RESULT_OK:
                Write($"{function} SUCCESSFUL");
                onSuccess?.Invoke();
                break;
        }
    }, again);

    void RequestFunction(string function, object? arguments, Action<JsonElement> succeeded, Action again) =>
        Run(function, arguments, result =>
        {
            Write($"{function} SUCCESSFUL");
            succeeded(result);
        }, again);

    void Run(string function, object? arguments, Action<JsonElement> succeeded, Action again) =>
        Request(ServiceOperation.Run, new { Function = function, Arguments = arguments }, answer => succeeded(answer.GetProperty("Result")),
            again, $"{function} FAILED: ");
}
