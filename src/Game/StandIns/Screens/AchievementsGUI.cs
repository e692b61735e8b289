/*
 * Takes notice of achievements and of the exit click without any effect.
 */
namespace Game.Ui.Career;

[StandIn]
public sealed class AchievementsGUI : Component
{
    public static void NewAchievementsNotification() { }
    public void OnExitClick() { }
}
