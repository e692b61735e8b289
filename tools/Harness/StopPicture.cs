namespace Game.Testing;

/// <summary>What the player must see whenever time stops for his swipe.</summary>
public static class StopPicture
{
    /// <summary>The share of the picture's width at each side that a thumb hardly finds.</summary>
    const float Edge = 0.03f;

    static readonly Vector3 halfGoal = new(3.66f, 0, 0);

    /// <summary>Names the first thing that is not in the picture now, or nothing.</summary>
    /// <param name="target">Where he is about to swipe to, if that is a sensible place.</param>
    public static string? Hidden(Vector3? target)
    {
        var ball = BallController.Instance;
        var goal = AIManager.Instance.GoalCenterReference.Position;
        if (!Shows(ball.CurrentBallPosition())) return "the ball";
        if (target is { } place && !Shows(place)) return "the place to play to";
        if (!Shows(goal - halfGoal) || !Shows(goal + halfGoal)) return "the goal";
        return ball.AllowPass && !AutoPlayer.MatesInReach(ball.ShootingAgent!).TrueForAll(Shows) ? "a team-mate in reach" : null;
    }

    static bool Shows(Vector3 place) => ZVCamera.Instance.Camera.ToViewport(place) is { X: > Edge and < 1 - Edge, Y: > 0 and < 1, Z: > 0 };
}
