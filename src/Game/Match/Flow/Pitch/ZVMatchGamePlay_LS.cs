namespace Game.Match.Flow;

/// <summary>The match around the plays: its panels and its course.</summary>
public sealed class ZVMatchGamePlay_LS : LevelScript, ISingle
{
    /// <summary>Does not mark the scene as loaded. The game calls OnLoad when the scenes around it are there too.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
