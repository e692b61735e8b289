namespace Game.Match.Ai;

/// <summary>
/// The star that marks the user's footballer while others have the ball and may pass to him. It keeps spinning while time stands still.
/// </summary>
public sealed class HeroStar : Component
{
    const float DegreesASecond = 90;
    /// <summary>Metres above his feet.</summary>
    const float Height = 2.55f;

    Model model = null!;

    protected override void Created() => model = Get<Model>();

    protected override void Frame()
    {
        Object.LocalRotation *= Turn.Degrees(0, DegreesASecond * Clock.RealFrame, 0);
        var hero = SequenceMNG.Instance.PlayerAgent.OrNone();
        model.IsEnabled = hero is not null && IsSought(hero.Get<Agent>());
        if (hero is not null) Object.Position = hero.Position with { Y = Height };
    }

    /// <summary>Once the ball is his the star would only hide the goal.</summary>
    static bool IsSought(Agent hero)
    {
        var team = AIManager.Instance;
        var isPlaying = team.IsReady && !SequenceMNG.Instance.Autoplay && !ReplayMNG.Instance.Playing && !BallController.Instance.IsDone;
        if (!isPlaying || hero.Shooting || team.AgentWithBall == hero || team.IsLeftOut(hero)) return false;
        return team.LastAgentWithBall != hero || hero.IsDesmarking;
    }
}
