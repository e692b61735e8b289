/*
 * Takes the data and button calls of the screen before a match, and none moves the game on.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class PreMatchClasificationGUI : Component
{
    public void ReferenciasEstoyConvocado() { }
    public void FillCompetitionData() { }
    public void OnButtonContinue() { }
    public void OnButtonBack() { }
}
