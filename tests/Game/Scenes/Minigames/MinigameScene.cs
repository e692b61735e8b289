using Tests.Match.Minigames;

namespace Tests.Visual;

/// <summary>Films minigames.</summary>
abstract class MinigameScene : VisualScene
{
    protected MinigameTry Player { get; private set; } = null!;

    protected void Start(bool isBeginner = false) => Player = Use(new MinigameTry(isBeginner));

    protected void Launch(string play)
    {
        Step($"play {play}");
        Player.Launch(play);
    }

    /// <summary>Taps until the fight is over, with a picture after every few taps.</summary>
    protected void Fight(float tapsASecond, int tapsForPicture = 5)
    {
        Step($"tap {tapsASecond} times a second");
        var next = Clock.Real;
        for (var taps = 1; MinigameTry.Fight is not null; taps++)
        {
            Player.Tap();
            if (taps % tapsForPicture == 0) Still("fight");
            next += 1 / tapsASecond;
            Running.Until(() => Clock.Real >= next || MinigameTry.Fight is null);
        }
    }

    protected void Swipe(float metresOff)
    {
        Step($"swipe {metresOff} metres beside the ball");
        Player.Swipe(metresOff, beforeLifting: () => Still("swipe"));
    }

    protected void Retry()
    {
        Tap("Try again");
        Film("rewind", 1, 0.5f);
        Player.UntilTaps();
        Still("second try");
    }

    protected void ExpectShot()
    {
        Until("the attacker may shoot", () => Player.Play.IsWaitingForSwipe);
        Film("shot", 1, 0.6f);
    }
}
