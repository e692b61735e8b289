namespace Game.Match.Flow;

/// <summary>The match around the plays: its panels and its course.</summary>
public sealed class ZVMatchGamePlay_LS : LevelScript, ISingle
{
    /// <summary>Loaded is what the game says once the scenes around it are there too.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
