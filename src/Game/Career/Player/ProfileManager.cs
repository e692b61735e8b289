/*
 * Holds the careers by number, with a count that follows the dictionary and a signal that carries
 * an integer.
 */
namespace Game.Career.Player;

/// <summary>The careers on this device.</summary>
[StandIn]
public sealed class ProfileManager : Component, ISingle
{
    public Dictionary<int, Profile> Profiles { get; private set; } = [];
    public int TotalProfiles => Profiles.Count;
    public Signal<int> OnProfileLoadedCallback = new();
    public void UpdateSelectedProfile() { }
}
