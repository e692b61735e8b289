namespace Game.Services;

/// <summary>What every named function answers. The names in these records are the keys of the answer.</summary>
public class ZVCloudScriptResult
{
    /// <summary>Mostly one of <see cref="PlayfabManager.ResultCodes"/>.</summary>
    public int Result { get; set; }
}
