namespace Game.Match.Ball;

/// <summary>For debugging: marks the end of the flight's curve.</summary>
public sealed class BouncePoint : Component
{
    /// <summary>Marks where the ball should come to rest.</summary>
    public SceneObject? FinalPos { get; set; }

    /// <summary>A rougher estimate of the ball's resting place than the one the play uses.</summary>
    public void CalculateBouncePoint()
    {
        var ball = BallController.Instance;
        if (ball.BallTarget.PathMover.Path is { } path) Object.Position = path.PointAt(path.Length);
        var way = Vector3.Distance(ball.PathEndPoint, ball.Object.Position);
        way *= ball.IsLowShoot ? RollShare(way) : BounceShare(way);
        if (FinalPos is not null) FinalPos.Position = ball.PathEndPoint + ball.GetFinalDirection() * way;
        Debugger.Log("TMP", $"Bounce point: {Object.Position}");
    }

    static float RollShare(float way) => way switch { <= 7 => 0.75f, <= 12 => 0.55f, <= 20 => 0.45f, _ => 0.3f };

    static float BounceShare(float way)
    {
        var (most, least) = way <= 30 ? (30f, 0.365f) : (40f, 0.35f);
        return 0.85f * KMath.Remap(Math.Min(way, most), 12, most, 1, least);
    }
}
