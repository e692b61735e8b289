namespace Game.Online;

/// <summary>How one request to the game server ended.</summary>
public sealed class KamunoAPIServerResponseData
{
    /// <summary>An answer arrived, whatever its status.</summary>
    public bool Successful { get; init; }
    public string Text { get; init; } = "";
    public byte[] Data { get; init; } = [];
    /// <summary>Why no answer arrived.</summary>
    public string? Error { get; init; }
    public long HttpResponseId { get; init; }
    public string? Cookie { get; init; }

    public override string ToString() => $"Text: {Text} Data: {Data} Error: {Error}";
}
