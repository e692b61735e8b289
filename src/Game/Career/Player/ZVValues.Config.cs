namespace Game.Career.Player;

static partial class ZVValues
{
    /// <summary>Takes over every value whose name is a key of the title data.</summary>
    public static void SetGameConfig(Dictionary<string, string> parameters) { }
}
