using Tests.Match.Minigames;

namespace Tests.Visual;

/// <summary>The player saves a free kick, and dives the wrong way at a penalty.</summary>
sealed class BetweenThePostsScene : MinigameScene
{
    protected override void Steps()
    {
        Start();
        Launch(MinigameTry.FreeKick);
        Film("announced", 3, 0.7f);
        Player.Until(SCEventTypes.GoalkeeperMinigameStart);
        Film("shot", 2, 0.2f);
        Swipe(metresOff: 0.3f);
        Film("save", 5, 0.3f);
        Until("the play is over", () => Player.Play.IsOver);
        Check("it was saved", () => !Player.Play.Result.playerGoal);

        Launch("placed-penalty");
        Film("penalty", 1, 0.5f);
        Player.Until(SCEventTypes.GoalkeeperMinigameStart);
        Swipe(metresOff: 4);
        Film("goal", 5, 0.35f);
        Until("the play is over", () => Player.Play.IsOver);
        Check("it is a goal", () => Player.Play.Result.playerGoal);
    }
}
