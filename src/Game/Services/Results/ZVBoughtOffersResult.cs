namespace Game.Services;

/// <summary>The offers that are sold only once and have been, by the store's names.</summary>
public sealed class ZVBoughtOffersResult : ZVCloudScriptResult
{
    public List<string> Offers { get; set; } = [];
}
