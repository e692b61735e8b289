namespace BackEnd;

/// <summary>The challenge that the player is in, and those that he has been in. The two texts are the game's own.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class Challenges
{
    public const string NoInscription = "{}";

    /// <summary>The event that the player is in. He stays in it until he has collected his prize, however long ago it ended.</summary>
    public Edition? Entered { get; set; }
    public string Inscription { get; set; } = NoInscription;
    public string History { get; set; } = "";
    /// <summary>By event, the end of the edition that he entered last.</summary>
    public Dictionary<string, DateTime> LastEntered { get; set; } = [];
}
