namespace Game.Career.Player;

/// <summary>Where changes of the career are sent.</summary>
static class CareerAccount
{
    /// <summary>Null for a career that is only tried out: nobody has logged in for it.</summary>
    public static PlayfabManager? OrNone => PlayfabManager.InstanceOrNone is { PlayfabId: not "" } account ? account : null;
}
