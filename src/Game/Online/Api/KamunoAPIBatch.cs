namespace Game.Online;

/// <summary>
/// Calls to the game server, one after the other. Each is started with the batch as its listener; the first error ends it.
/// </summary>
public sealed class KamunoAPIBatch : IKamunoAPIResponse
{
    /// <summary>Hears of the end, and finds the answers in the batch.</summary>
    public delegate void OnFinished(KamunoAPIBatch batch);

    public sealed record APICallNode(int Id, Action Action);

    /// <param name="ErrorCode">0 for a success, and for a call that got no answer.</param>
    public sealed record APICallResponse(int Id, string ResponseText = "", KamunoAPIBaseMessage? ResponseMessage = null, long ErrorCode = 0)
    {
        public override string ToString() =>
            $"[Id]: {Id}[ErrorCode]: {ErrorCode} - [ResponseText]: {ResponseText} - [ResponseMessage]: {ResponseMessage?.OriginalData}";
    }

    readonly List<APICallNode> m_batchedAPICalls = [];
    OnFinished? m_onSuccess, m_onError;
    int m_currentCallIndex, m_internalIndex;

    public List<APICallResponse> Responses { get; } = [];

    public void AddAPICall(int id, Action apiCall) => m_batchedAPICalls.Add(new(id, apiCall));

    public void Start(OnFinished? successCallback, OnFinished? errorCallback)
    {
        if (m_batchedAPICalls.Count == 0)
        {
            Debugger.Log(KamunoAPI.LogTag, "Batch not started. Batch is null or empty.");
            return;
        }
        (m_onSuccess, m_onError) = (successCallback, errorCallback);
        StartCall("Starting batch -> Processing API call Id:");
    }

    public void ProcessNextAPICall()
    {
        if (m_internalIndex < m_batchedAPICalls.Count) StartCall("Processing API call Id:");
        else
        {
            Debugger.Log(KamunoAPI.LogTag, "Batch finished successfully.");
            m_onSuccess?.Invoke(this);
        }
    }

    void StartCall(string logLine)
    {
        // Counted first, for a call may answer before it returns.
        var call = m_batchedAPICalls[m_internalIndex++];
        Debugger.Log(KamunoAPI.LogTag, logLine + call.Id);
        m_currentCallIndex = call.Id;
        call.Action();
    }

    public void OnSuccess() => GoOn(new(m_currentCallIndex));
    public void OnSuccess(KamunoAPIBaseMessage responseMessage) => GoOn(new(m_currentCallIndex, ResponseMessage: responseMessage));
    public void OnSuccess(string responseMessage) => GoOn(new(m_currentCallIndex, responseMessage));

    void GoOn(APICallResponse response)
    {
        Responses.Add(response);
        ProcessNextAPICall();
    }

    public void OnError(long httpErrorCode, string message)
    {
        Responses.Add(new(m_currentCallIndex, message, ErrorCode: httpErrorCode));
        Debugger.LogError(KamunoAPI.LogTag, $"One API call rose an error: {httpErrorCode} - {message}");
        m_onError?.Invoke(this);
    }
}
