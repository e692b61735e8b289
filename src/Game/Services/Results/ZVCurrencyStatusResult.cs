namespace Game.Services;

/// <summary>The player's money.</summary>
public sealed class ZVCurrencyStatusResult : ZVCloudScriptResult
{
    public int Coins { get; set; }
    public int Gems { get; set; }
}
