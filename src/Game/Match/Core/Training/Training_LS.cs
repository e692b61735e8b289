namespace Game.Match.Core;

/// <summary>The drills that are played on the training ground.</summary>
public sealed class Training_LS : LevelScript, ISingle
{
    /// <summary>Loaded is what the game says once the scenes around it are there too.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
