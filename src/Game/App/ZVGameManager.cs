namespace Game.App;

/// <summary>The game's one manager: it starts the game, keeps the profile in use, and leads from scene to scene.</summary>
public sealed partial class ZVGameManager : Component, ISingle
{
    /// <summary>The career in use. Settings and save files of a career carry its number.</summary>
    public int SelectedProfile { get; set; }
    /// <summary>Save files are enciphered while this holds.</summary>
    public bool Enable_Encryption = true;
    /// <summary>The menu was reached from a match: the main navigation may show an advert.</summary>
    public bool AdNeededOnMainNav { get; set; }
    public bool LastMatchSkipped { get; set; }
    public bool FirstLoad { get; set; } = true;
    /// <summary>Written by the main navigation.</summary>
    public MainNavContainer CurrentCenteredNavContainer { get; set; }
}
