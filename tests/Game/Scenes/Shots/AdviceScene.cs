using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>What a newcomer is told: why his swipe did not count.</summary>
sealed class AdviceScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(StoredPlay.Named("behind-the-line").Request());
        Aim(new(9, 0, 50));
        Advised("Too far. Let go sooner");
        Aim(ShotTry.TopCorner);
        Advised("No shot from here. Pass first");

        Begin(ShotTry.From(ShotTry.Front));
        Running.Swipe(new(100, 780), new(130, 300));
        Advised("Start your drag on the ball");
        Aim(ShotTry.Front + new Vector3(1, 0, 6));
        Advised("Too short. Drag further");
        Aim(ShotTry.Front + new Vector3(-14, 0, 16));
        Advised("Aim inside the golden lines on the grass");
        Aim(ShotTry.TopCorner);
        Check("the advice is gone", () => Sight.PlaceOf("Aim inside the golden lines on the grass") is null);
    }

    void Advised(string words)
    {
        Expect(words);
        Film("advice", 1, 0.5f);
    }
}
