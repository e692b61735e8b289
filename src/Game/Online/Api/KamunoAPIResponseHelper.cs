namespace Game.Online;

/// <summary>Hears an answer with two handlers. A success in another form than its handler's is only logged.</summary>
public sealed class KamunoAPIResponseHelper : IKamunoAPIResponse
{
    public Action? OnSuccessCallback { get; init; }
    public Action<KamunoAPIBaseMessage>? OnSuccessMessageDelegateCallback { get; init; }
    public Action<string>? OnSuccessTextDelegateCallback { get; init; }
    public Action<long, string>? OnErrorDelegateCallback { get; init; }

    public static KamunoAPIResponseHelper CreateResponseHelper(Action? success, Action<long, string>? error) =>
        new() { OnSuccessCallback = success, OnErrorDelegateCallback = error };

    public static KamunoAPIResponseHelper CreateResponseHelper(Action<string> success, Action<long, string>? error) =>
        new() { OnSuccessTextDelegateCallback = success, OnErrorDelegateCallback = error };

    /// <typeparam name="T">The record that the operation answers with.</typeparam>
    public static KamunoAPIResponseHelper CreateResponseHelper<T>(Action<T> success, Action<long, string>? error)
        where T : KamunoAPIBaseMessage =>
        new() { OnSuccessMessageDelegateCallback = message => success((T)message), OnErrorDelegateCallback = error };

    public void OnSuccess()
    {
        Debugger.Log(KamunoAPI.LogTag, "Success response without further information.");
        OnSuccessCallback?.Invoke();
    }

    public void OnSuccess(KamunoAPIBaseMessage responseMessage)
    {
        // A room's ticket is a secret.
        if (responseMessage is not Records.RoomsAPIMessage) Debugger.Log(KamunoAPI.LogTag, responseMessage.OriginalData);
        OnSuccessMessageDelegateCallback?.Invoke(responseMessage);
    }

    public void OnSuccess(string responseMessage)
    {
        Debugger.Log(KamunoAPI.LogTag, responseMessage);
        OnSuccessTextDelegateCallback?.Invoke(responseMessage);
    }

    public void OnError(long httpErrorCode, string message)
    {
        Debugger.LogError(KamunoAPI.LogTag, message);
        OnErrorDelegateCallback?.Invoke(httpErrorCode, message);
    }
}
