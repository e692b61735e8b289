namespace Game.App;

/// <summary>The scene that stays for the whole run.</summary>
public sealed class Global_Persistant_LS : LevelScript, ISingle
{
    public override void OnLoad() => IsLoaded = true;
}
