namespace GameServer;

/// <summary>Ends a request with one of the protocol's codes. Whatever the request had changed is undone.</summary>
sealed class Refusal(HttpErrorCodes code) : Exception($"{code}")
{
    public HttpErrorCodes Code => code;
}
