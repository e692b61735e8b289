namespace Game.Characters;

/// <summary>The scene that draws names and numbers for the shirts.</summary>
public sealed class NameGen_LS : LevelScript, ISingle
{
    public override void OnLoad() => IsLoaded = true;
}
