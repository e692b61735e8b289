namespace Game.Match.Flow;

/// <summary>The pitch with everything that plays on it.</summary>
public sealed class MatchGamePlay_LS : LevelScript, ISingle
{
    public SceneObject? GoalTrigger;

    /// <summary>Loaded is what the game says once the scenes around it are there too.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
