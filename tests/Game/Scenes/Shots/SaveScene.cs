using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>The goalkeeper holds a shot near him, and pushes a wider one away.</summary>
sealed class SaveScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Aim(new(-1.4f, 1.3f, ShotTry.GoalLine));
        Film("catch", 6, 0.28f);
        Check("he holds the ball", () => ShotTry.BallMode == BallMovementMode.GoalKeeper);

        Begin(ShotTry.From(ShotTry.BoxEdge, SCSequenceDifficulty.VERY_HARD));
        Aim(new(-2.6f, 1.2f, ShotTry.GoalLine));
        Film("parry", 6, 0.25f);
        Expect("Saved!");
    }
}
