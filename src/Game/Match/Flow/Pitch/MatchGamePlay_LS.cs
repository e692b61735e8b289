namespace Game.Match.Flow;

/// <summary>The pitch with everything that plays on it.</summary>
public sealed class MatchGamePlay_LS : LevelScript, ISingle
{
    public SceneObject? GoalTrigger;

    /// <summary>Does not mark the scene as loaded. The game calls OnLoad when the scenes around it are there too.</summary>
    protected override void Created() { }

    public override void OnLoad() => IsLoaded = true;
}
