using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A free kick over the wall and a penalty.</summary>
sealed class SetPiecesScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(StoredPlay.Named("over-the-wall").Request(SCSequenceDifficulty.EASY));
        Aim(new(-3, 2.1f, ShotTry.GoalLine), bulge: -0.1f);
        Film("free kick", 6, 0.45f);
        Check("the free kick is in", () => Shot.IsGoal);

        Begin(StoredPlay.Named("spot-kick").Request());
        Aim(new(3.1f, 0.4f, ShotTry.GoalLine));
        Film("penalty", 6, 0.33f);
        Check("the penalty is in", () => Shot.IsGoal);
    }
}
