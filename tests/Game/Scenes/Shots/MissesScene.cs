using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A shot so wide that the goalkeeper only watches it, one into the wall, and a pass to a man who is offside.</summary>
sealed class MissesScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.BoxEdge));
        Aim(new(-5.2f, 1.2f, ShotTry.GoalLine));
        Film("wide", 4, 0.35f);

        Begin(StoredPlay.Named("over-the-wall").Request());
        var wall = AIManager.Instance.DefenseAgents.Where(defender => defender.Wall).ElementAt(1).Object.Position;
        var ball = ShotTry.Controller.CurrentBallPositionXZ();
        Aim(Vector3.Lerp(ball, wall, (ShotTry.GoalLine - ball.Z) / (wall.Z - ball.Z)) with { Y = 1.1f });
        Expect("Blocked!");
        Film("blocked", 3, 0.3f);

        Begin(StoredPlay.Named("behind-the-line").Request());
        var mate = SequenceMNG.Instance.PlayerAgent!;
        mate.Position = mate.Position with { Z = AIManager.Instance.DefenseAgents.Max(other => other.Object.Position.Z) + 2 };
        AIManager.Instance.CheckOffside();
        Aim(mate.Position + Vector3.UnitY);
        Until("the flag goes up", () => Shot.Heard.Contains(SCEventTypes.Offside));
        Film("offside", 3, 0.4f);
        Expect("Try again");
    }
}
