namespace Game.Ui.Career;

[StandIn]
public sealed class AchievementsGUI : Component
{
    public void OnExitClick() { }
}
