using Tests.Match.Minigames;

namespace Tests.Visual;

/// <summary>A race of taps: lost, tried again, and won.</summary>
sealed class RaceScene : MinigameScene
{
    protected override void Steps()
    {
        Start();
        Launch(MinigameTry.Race);
        Film("announced", 2, 0.8f);
        Player.UntilTaps();
        Film("hint", 1, 0.3f);
        Fight(tapsASecond: 1.5f, tapsForPicture: 2);
        Film("tackle", 4, 0.25f);
        Retry();
        Fight(tapsASecond: 7);
        Film("won", 2, 0.2f);
        ExpectShot();
    }
}
