using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A shot against the post, in a wide window.</summary>
sealed class PostScene : ShotScene
{
    protected override void Shoot()
    {
        Resize(1280, 720);
        Begin(ShotTry.From(ShotTry.Front, SCSequenceDifficulty.EASY));
        Aim(new(-3.72f, 1.4f, ShotTry.GoalLine));
        Film("flight", 7, 0.42f);
        Expect("Woodwork!");
        Expect("Try again");
        Film("offer", 1, 0.5f);
    }
}
