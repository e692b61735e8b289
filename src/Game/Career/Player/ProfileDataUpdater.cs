namespace Game.Career.Player;

/// <summary>Keeps the profile that others see up to date.</summary>
[StandIn]
public static class ProfileDataUpdater
{
    public static void UpdateGoals() { }
    public static void UpdateMatches() { }
    public static void UpdateTransferValue() { }
    public static void UpdateCups() { }
    public static void UpdateClub() { }
}
