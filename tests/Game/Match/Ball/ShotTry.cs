using Engine.Space;

namespace Tests.Match.Ball;

/// <summary>The scene in which a lone attacker shoots, played by a scripted finger.</summary>
sealed class ShotTry : IDisposable
{
    public const float GoalLine = 45, HalfGoal = 3.66f, GoalHeight = 2.44f;

    readonly TestGame game;

    public ShotTry(int seed = 1, float frameSeconds = 1 / 60f)
    {
        game = new(seed, frameSeconds);
        Window.Resize(new(540, 960));
        game.Load("LoneAttacker");
    }

    public static ShotTrial Trial => Scenes.Root.All<ShotTrial>().First();
    public static BallController Ball => BallController.Instance;
    public static PorteroIA Keeper => AIManager.Instance.EnemyGoalkeeper!;
    public static Camera Camera => ZVCamera.Instance.Camera;
    public static bool IsGoal => Ball.Ball.MovementMode == BallMovementMode.Goal;

    /// <summary>Starts a try and waits until time stands still for the swipe.</summary>
    public void Freeze(int place, SCSequenceDifficulty difficulty = SCSequenceDifficulty.NORMAL)
    {
        Trial.Begin(place, difficulty);
        game.Until(() => Trial.IsWaitingForSwipe);
        // The view comes to rest.
        game.Seconds(1);
    }

    /// <summary>Draws from the ball to a point of the world. A bulge is the share of the way by which the finger strays to the right.</summary>
    public void Swipe(Vector3 target, float bulge = 0, float seconds = 0.25f)
    {
        Vector2 from = Camera.ToScreen(Ball.Ball.Object.Position), to = Camera.ToScreen(target);
        var aside = new Vector2(from.Y - to.Y, to.X - from.X) * bulge;
        Vector2 At(float part) => Vector2.Lerp(from, to, part) + aside * MathF.Sin(part * MathF.PI);
        foreach (var _ in Finger.Along([.. Enumerable.Range(0, 21).Select(i => At(i / 20f))], seconds)) game.Frames();
    }

    public void Fly(Action? eachFrame = null, float atMostSeconds = 8)
    {
        for (var left = atMostSeconds; left > 0 && !Ball.IsDone && !Keeper.GoalKeeperBallOwner; left -= 1 / 60f)
        {
            game.Frames();
            eachFrame?.Invoke();
        }
    }

    public void Seconds(float seconds) => game.Seconds(seconds);
    public void Dispose() => game.Dispose();
}
