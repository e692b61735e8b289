namespace Game.Online;

/// <summary>Hears how a call to the game server ended: exactly one of these, once.</summary>
public interface IKamunoAPIResponse
{
    void OnSuccess();
    void OnSuccess(KamunoAPIBaseMessage responseMessage);
    void OnSuccess(string responseMessage);
    /// <param name="httpErrorCode">0 when no answer arrived.</param>
    void OnError(long httpErrorCode, string message);
}
