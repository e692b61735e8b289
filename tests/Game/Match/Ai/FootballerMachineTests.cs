namespace Tests.Match.Ai;

/// <summary>The rules wait for the footballers' clips: what the tables say must happen on the pitch.</summary>
public class FootballerMachineTests
{
    /// <summary>Runs a movement alone and answers when its ball was met.</summary>
    static float TimeOfEvent(Action<Animator> ask)
    {
        using var game = new TestGame(frameSeconds: 1 / 500f);
        var body = new SceneObject("Body").Add(new Animator { Machine = MotionLibrary.Machine("footballer") });
        Scenes.Active.Add(body.Object);
        game.Frames();
        ask(body);
        var start = Clock.Game;
        game.Until(() => body[SCValues.ANIM_CONTROL_EVENT] > 0, 5);
        return Clock.Game - start;
    }

    public static TheoryData<float, float, Agent.BallControlMode> Controls()
    {
        var all = new TheoryData<float, float, Agent.BallControlMode>();
        foreach (var angle in new[] { 0f, -45, 90, 180 }) foreach (var height in new[] { 0f, 0.4f, 1, 1.2f, 1.5f, 1.8f }) all.Add(height, angle, Agent.BallControlMode.DEFAULT);
        foreach (var angle in new[] { 0f, 90, -180 }) all.Add(0, angle, Agent.BallControlMode.CHASING_BALL);
        foreach (var angle in new[] { 90f, 180 }) all.Add(0, angle, Agent.BallControlMode.WAITING_BALL);
        return all;
    }

    [Theory]
    [MemberData(nameof(Controls))]
    public void The_foot_meets_the_ball_when_the_rules_expect_it(float height, float angle, Agent.BallControlMode mode)
    {
        var time = TimeOfEvent(body =>
        {
            (body[SCValues.ANIM_HEIGHT], body[SCValues.ANIM_ANGLE]) = (height, angle);
            if (mode == Agent.BallControlMode.CHASING_BALL) body.Fire(SCValues.ANIM_CHASING_BALL);
            if (mode == Agent.BallControlMode.WAITING_BALL) body.Fire(SCValues.ANIM_WAITING_BALL);
            body.Fire(SCValues.ANIM_BALLCONTROL);
        });
        Assert.Equal(SCValues.GetControlDelay(height, angle, mode), time, 0.005f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 0.5f)]
    [InlineData(4, 0)]
    [InlineData(5, 0)]
    public void Time_stops_when_the_foot_is_at_the_ball(int variation, float power)
    {
        var time = TimeOfEvent(body =>
        {
            (body[SCValues.ANIM_SHOOT_VARIATION], body[SCValues.ANIM_SHOOT_POWER]) = (variation, power);
            body.Fire(SCValues.ANIM_SHOOT);
        });
        Assert.Equal(SCValues.GetShootDelay(variation, power), time, 0.005f);
    }
}
