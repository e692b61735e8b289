using Tests.Match.Minigames;

namespace Tests.Visual;

/// <summary>The first race and the first save of a new player.</summary>
class MinigameLessonsScene : MinigameScene
{
    protected virtual void ShapeWindow() { }

    protected override void Steps()
    {
        Start(isBeginner: true);
        ShapeWindow();
        Launch(MinigameTry.Race);
        Film("announced", 1, 0.8f);
        Player.UntilTaps();
        Film("lesson", 1, 1);
        Fight(tapsASecond: 5, tapsForPicture: 6);
        ExpectShot();
        VuruduCore.StopSequence();

        Launch(MinigameTry.FreeKick);
        Film("announced", 1, 0.5f);
        Player.Until(SCEventTypes.GoalkeeperMinigameTutorialStart);
        Film("lesson", 2, 0.75f);
        Swipe(metresOff: 0.5f);
        Film("save", 3, 0.35f);
        Until("the play is over", () => Player.Play.IsOver);
        Check("it was saved", () => !Player.Play.Result.playerGoal);
    }
}
