/*
 * Keeps the state of one online match in static properties that the whole program shares, and puts
 * them back to their starting values on a restart.
 */
namespace Game.Online;

/// <summary>The online match that is being prepared or played.</summary>
public static class OnlineMatchINFO
{
    public static bool OnlineMatchStarted { get; set; }
    public static int IdCreatorTeam { get; set; }
    public static int IdRivalTeam { get; set; }
    public static string CreatorPlayerName { get; set; } = "";
    public static string RivalPlayerName { get; set; } = "";

    /// <summary>
    /// A property added above needs a place in both tuples, or its old value outlives the restart.
    /// </summary>
    [OnRestart]
    static void Reset() => (OnlineMatchStarted, IdCreatorTeam, IdRivalTeam, CreatorPlayerName, RivalPlayerName) = (false, 0, 0, "", "");
}
