namespace Game.App;

/// <summary>The scene that stays for the whole run.</summary>
public sealed class Global_Persistant_LS : LevelScript, ISingle
{
    /// <summary>Set with each fresh start; the settings screen clears it after its first look at the quality.</summary>
    public bool changeQualityFirstTime;

    public override void OnLoad() => IsLoaded = changeQualityFirstTime = true;
}
