/*
 * Times how long the main menu takes to unload, load again and show the page after a match, two
 * frames included. It is the median of three, after one untimed round.
 */
using Game.Testing;

namespace Forge.Figures;

sealed class MatchToPostMatch : Figure
{
    public override string Name => "menu: loading it anew and opening the first page after a match";
    public override string Budget => "1 s";

    public override string Measure()
    {
        using var career = new CareerTry();
        return $"{Median(Reopen, times: 3):0} ms";

        void Reopen()
        {
            Scenes.Unload(ZVGameManager.MainMenuScene);
            Scenes.Load(ZVGameManager.MainMenuScene);
            Menu_Production_LS.Instance.ShowPostMatch(played: false);
            career.Game.Frames(2);
        }
    }
}
