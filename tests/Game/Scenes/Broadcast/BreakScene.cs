using Tests.Broadcast;

namespace Tests.Visual;

/// <summary>The break before extra time, for a player who takes his time: the picture lives on until he presses the button.</summary>
sealed class BreakScene : VisualScene
{
    protected override void Steps()
    {
        var day = Use(new MatchDay(atHome: false));
        MatchDay.Match.SetScore(new(2, 2));
        MatchDay.Hud.ShowScoreBoardSmall(true);
        day.Launch(SCTransitionType.ExtraTime);
        Expect("Extra time");
        for (var waited = 7; waited <= 28; waited += 7)
        {
            Seconds(7);
            Picture($"after {waited:00} seconds");
        }
        Resize(1280, 720);
        Picture("wide");
        Tap("Continue");
        Until("the match goes on", () => day.Endings == 1);
    }
}
