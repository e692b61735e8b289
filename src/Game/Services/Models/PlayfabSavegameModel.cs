namespace Game.Services;

/// <summary>Which version wrote the saved game.</summary>
public sealed class PlayfabSavegameModel : PlayfabModel
{
    public string SaveVersion { get; set; } = "";
}
