namespace Game.Testing;

/// <summary>What the player must see whenever time stops for his swipe, and whom he must be able to pass to.</summary>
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

    /// <summary>The first team-mate to whom the picture or the play's author calls for a pass that would be refused at his feet.</summary>
    public static Agent? OutOfReach()
    {
        var ball = BallController.Instance;
        return Called().FirstOrDefault(mate => mate != ball.ShootingAgent
            && (!ball.AllowPass || ball.ShootZone.FaultOf(mate.Object.Position with { Y = 0 }) is not null));
    }

    static IEnumerable<Agent> Called()
    {
        var hero = SequenceMNG.Instance.PlayerAgent?.Get<Agent>();
        if (hero is not null && Scenes.Root.All<HeroStar>().Any(star => star.Get<Model>().IsEnabled)) yield return hero;
        if (BallController.Instance.ActionPointOfShooter is not { } point) yield break;
        foreach (var mate in point.MustBeVisibleAgents) yield return mate;
        foreach (var area in point.dificultyAreas) if (area.BallReciver is { IsAttacker: true } mate) yield return mate;
    }

    static bool Shows(Vector3 place) => ZVCamera.Instance.Camera.ToViewport(place) is { X: > Edge and < 1 - Edge, Y: > 0 and < 1, Z: > 0 };
}
