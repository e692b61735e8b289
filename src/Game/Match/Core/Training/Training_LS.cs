namespace Game.Match.Core;

/// <summary>The drills that are played on the training ground.</summary>
public sealed class Training_LS : LevelScript, ISingle
{
    /// <summary>Unlike other level scripts it does not count as loaded at once: the game says so when its other scenes are there.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
