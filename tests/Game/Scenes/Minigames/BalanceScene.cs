using Tests.Match.Minigames;

namespace Tests.Visual;

/// <summary>A fight of balance: a foul, a lost ball, and a third try that holds out.</summary>
sealed class BalanceScene : MinigameScene
{
    protected override void Steps()
    {
        Start();
        Launch(MinigameTry.Balance);
        Film("announced", 1, 1);
        Player.UntilTaps();
        Film("hint", 1, 0.3f);
        Fight(tapsASecond: 12, tapsForPicture: 6);
        Film("foul", 3, 0.3f);
        Retry();
        Until("the defender has won", () => MinigameTry.Fight is null);
        Film("tackle", 3, 0.3f);
        Retry();
        Fight(tapsASecond: 3.5f, tapsForPicture: 4);
        ExpectShot();
    }
}
