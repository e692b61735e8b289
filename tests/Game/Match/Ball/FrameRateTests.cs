using Game.Testing;
using static Tests.Match.Ball.ShotTry;

namespace Tests.Match.Ball;

/// <summary>A slow machine and a fast one play the same game.</summary>
public sealed class FrameRateTests
{
    static readonly int[] rates = [15, 30, 60, 144];

    static List<T> AtEachRate<T>(Func<ShotTry, T> measure) =>
    [
        .. rates.Select(rate =>
        {
            using var shot = new ShotTry(frameSeconds: 1f / rate);
            return measure(shot);
        }),
    ];

    /// <summary>Slow motion begins with a frame, so a ball that only grazes his gloves may still go either way.</summary>
    [Fact]
    public void The_same_swipes_score()
    {
        var targets = Enumerable.Range(0, 24).Select(i => new Vector3(-3.4f + i * 6.8f / 23, 0.3f + i % 3 * 0.9f, GoalLine));
        var tries = Places.SelectMany(place => targets.Select(target => (place, target))).ToList();

        var goals = AtEachRate(shot => tries.ConvertAll(one => shot.Scores(From(one.place, SCSequenceDifficulty.HARD), one.target)));

        Assert.InRange(goals[0].Count(isGoal => isGoal), 20, 60);
        Assert.All(goals, scored => Assert.InRange(scored.Zip(goals[^1]).Count(pair => pair.First != pair.Second), 0, 1));
    }

    [Theory]
    [InlineData("set-back-across")]
    [InlineData("far-post")]
    public void Everybody_stands_in_the_same_place_when_time_stops_after_a_pass(string name)
    {
        var places = AtEachRate(shot =>
        {
            shot.Play.Launch(StoredPlay.Named(name).Request());
            shot.Play.Continue();
            shot.Game.Seconds(1);
            shot.Play.Swipe(Controller.ActionPointOfShooter!.AutoplayShootPoint.Position);
            shot.Play.Continue();
            Assert.True(shot.Play.IsWaitingForSwipe);
            return AIManager.Instance.AttackAgents.Concat(AIManager.Instance.DefenseAgents).Select(man => man.Object.Position).ToList();
        });

        Assert.All(places, all => Assert.InRange(all.Zip(places[^1], Vector3.Distance).Max(), 0, 0.5f));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(240)]
    public void A_drag_turns_the_view_while_time_runs(int rate)
    {
        using var shot = new ShotTry(frameSeconds: 1f / rate);
        shot.Play.Launch(StoredPlay.Named("keep-running").Request());
        shot.Game.Until(() => ZVCamera.InstanceOrNone is { Initialized: true });
        ZVCamera.Instance.AllowYawInput = true;
        var before = ZVCamera.Instance.CurrentYaw;

        shot.Game.Swipe(new(100, 300), new(440, 300));

        Assert.NotEqual(0, Clock.Scale);
        Assert.InRange(MathF.Abs(MathF.IEEERemainder(ZVCamera.Instance.CurrentYaw - before, 360)), 15, 40);
    }

    [Fact]
    public void A_flick_bends_the_ball_as_far_as_a_slow_swipe()
    {
        float Bend(ShotTry shot, float seconds)
        {
            shot.Freeze(Front);
            shot.Play.Swipe(TopCorner, bulge: 0.05f, seconds);
            return Controller.BallCurves.MaxEffectDistance;
        }

        var bends = AtEachRate(shot => new[] { Bend(shot, seconds: 0.05f), Bend(shot, seconds: 1) }).SelectMany(pair => pair).ToList();
        Assert.InRange(bends[0], 0.2f, 1);
        Assert.All(bends, bend => Assert.Equal(bends[0], bend, 0.05f));
    }

    [Fact]
    public void Replays_take_as_long_at_any_frame_rate()
    {
        using var shot = new ShotTry();
        float Length(int rate)
        {
            Assert.True(shot.Scores(InFull(From(Front)), TopCorner));
            shot.Game.Until(() => Replay.Goal.IsShowing);
            var start = Clock.Real;
            while (Replay.Goal.IsShowing) Loop.RunFrame(1f / rate);
            return Clock.Real - start;
        }

        var lengths = rates.Select(Length).ToList();
        Assert.All(lengths, length => Assert.Equal(lengths[^1], length, 0.05f * lengths[^1]));
    }
}
