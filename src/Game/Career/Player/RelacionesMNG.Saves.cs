namespace Game.Career.Player;

/// <summary>What save files hold of the player's people.</summary>
public sealed partial class RelacionesMNG
{
    public readonly record struct savedDataFiles(
        int trainer, int team, int fans, int nat_trainer, int nat_team, int nat_fans, int sponsors, int girlfriend,
        int noviaActual, int maxTrainings, int lastFixtureNovia);

    /// <summary>Her place in the list of girlfriends.</summary>
    public int CurrentGirlfriend { get; set; }
}
