#pragma warning disable IDE0161
namespace Game.App
{
    /// <summary>Marks what only holds the place of a rule or a screen that is still to be built. A finished game has none.</summary>
    [AttributeUsage(AttributeTargets.All)]
    public sealed class StandInAttribute : Attribute;
}

// Areas that every file already sees, and whose first class is still to come.
namespace Game.Minigames { static class Coming; }
namespace Game.Ui.Career { static class Coming; }
namespace Game.Ui.Competition { static class Coming; }
namespace Game.Ui.Events { static class Coming; }
