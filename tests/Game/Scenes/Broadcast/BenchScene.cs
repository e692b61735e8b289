using Tests.Broadcast;

namespace Tests.Visual;

/// <summary>The first match that the player starts on the bench: at the handshake the guide takes the place of the board.</summary>
sealed class BenchScene : VisualScene
{
    protected override void Steps()
    {
        var day = Use(new MatchDay());
        RelationsINFO.Init(RelacionesMNG.Instance, forceSubsitute: true);
        MatchDay.Match.SetupMatch(2, 1);
        day.Launch(SCTransitionType.StartMatch);
        Seconds(2);
        Picture("walk-out");
        Until("she speaks", () => MatchDay.Shows(MatchDay.Ui + "/TutorialGUI/Panel_Tutorial/TutoGirl/Balloon_Tuto_Top"));
        Seconds(0.5f);
        Picture("handshake");
        Resize(1280, 720);
        Seconds(3);
        Picture("wide");
        Resize(540, 960);
        Tap("Balloon_Tuto_Top");
        Until("the match goes on", () => day.Endings == 1);
    }
}
