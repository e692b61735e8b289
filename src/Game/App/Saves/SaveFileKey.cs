namespace Game.App.Saves;

/// <summary>The key of the save files: 32 letters or digits.</summary>
public sealed class SaveFileKey
{
    public string Key { get; set; } = "";
}
