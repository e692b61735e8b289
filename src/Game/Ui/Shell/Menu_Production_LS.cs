namespace Game.Ui.Shell;

/// <summary>The menu.</summary>
public sealed class Menu_Production_LS : LevelScript, ISingle
{
    public override void OnLoad() => IsLoaded = true;
}
