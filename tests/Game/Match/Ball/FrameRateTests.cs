using static Tests.Match.Ball.ShotTry;

namespace Tests.Match.Ball;

/// <summary>A slow machine and a fast one play the same game.</summary>
public sealed class FrameRateTests(Xunit.Abstractions.ITestOutputHelper output)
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

    [Fact]
    public void The_same_swipes_score()
    {
        Vector3[] targets = [.. Enumerable.Range(0, 24).Select(i => new Vector3(-3.4f + i * 6.8f / 23, 0.3f + i % 3 * 0.9f, GoalLine))];
        string Goals(ShotTry shot, Vector3 place) => string.Concat(targets.Select(target => shot.Scores(From(place, SCSequenceDifficulty.HARD), target) ? 'o' : '-'));

        var goals = AtEachRate(shot => string.Join(' ', Places.Select(place => Goals(shot, place))));
        goals.ForEach(output.WriteLine);
        Assert.Single(goals.Distinct());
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
            shot.Game.Until(() => Replay.IsShowingGoal);
            var start = Clock.Real;
            while (Replay.IsShowingGoal) Loop.RunFrame(1f / rate);
            return Clock.Real - start;
        }

        var lengths = rates.Select(Length).ToList();
        Assert.All(lengths, length => Assert.Equal(lengths[^1], length, 0.05f * lengths[^1]));
    }
}
