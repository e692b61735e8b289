using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A curled shot into the top corner, the celebration and three replays.</summary>
sealed class GoalScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Aim(ShotTry.TopCorner, bulge: 0.12f);
        Film("flight", 8, 0.35f);
        Check("it is a goal", () => Shot.IsGoal);
        Film("celebration", 6, 1);
        Expect("Skip");
        Expect("Replay");
        Film("replay", 24, 0.45f);
        Until("the play is over", () => Shot.Play.IsOver);
    }
}
