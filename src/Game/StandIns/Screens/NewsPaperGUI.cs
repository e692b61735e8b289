/*
 * Accepts both ways of showing the newspaper, and neither displays anything.
 */
namespace Game.Ui.Competition;

[StandIn]
public sealed class NewsPaperGUI : Component
{
    public void ShowNewspaper() { }
    public void ShowNewspaperDirect() { }
}
