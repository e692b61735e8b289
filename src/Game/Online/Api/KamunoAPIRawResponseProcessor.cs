namespace Game.Online;

/// <summary>Sorts a finished request into success, error, and "log in first".</summary>
public static class KamunoAPIRawResponseProcessor
{
    public const string NoAnswerText = "Server response error (no response or other error, like connection lost).";

    public static void ProcessResponse(
        KamunoAPIServerResponseData response, Action<string, byte[]> onSuccess, Action<long, string> onError, Action? onLoginError = null)
    {
        switch (response.Successful ? (HttpErrorCodes)response.HttpResponseId : HttpErrorCodes.NO_ANSWER)
        {
            case HttpErrorCodes.NO_ANSWER:
                Debugger.LogError(KamunoAPI.LogTag, NoAnswerText);
                onError(0, NoAnswerText);
                break;
            case HttpErrorCodes.SUCCESS or HttpErrorCodes.SUCCESS_ADDED:
                onSuccess(response.Text, response.Data);
                break;
            case HttpErrorCodes.USER_NOT_LOGGED_IN:
                Debugger.LogError(KamunoAPI.LogTag, $"USER_NOT_LOGGED_IN -> User not logged in, server text response: {response.Text}");
                onLoginError?.Invoke();
                break;
            default:
                Debugger.LogError(KamunoAPI.LogTag, $"{response.HttpResponseId} -> {response.Text}");
                onError(response.HttpResponseId, response.Text);
                break;
        }
    }
}
