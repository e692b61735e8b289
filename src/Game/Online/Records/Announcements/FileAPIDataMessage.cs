namespace Game.Online.Records;

/// <summary>The bytes of a file. It has no JSON form.</summary>
public sealed class FileAPIDataMessage(byte[] data) : KamunoAPIBaseMessage
{
    public byte[] Data => data;
}
