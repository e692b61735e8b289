using Game.Testing;
using Xunit.Abstractions;

namespace Tests.Career;

public class NegotiatorTests(ITestOutputHelper output)
{
    const int Games = 400, LagSteps = 4;
    const float StepSeconds = 0.05f;

    /// <summary>The generosity at the handshake, or 0 without one. The player sees the other hand a fifth of a second late.</summary>
    static float Play(int strength, Func<Negotiator, float, float> nextReach)
    {
        var (club, reach) = (new Negotiator(strength), 0f);
        var underWay = new Queue<float>(new float[LagSteps]);
        var planned = 0f;
        for (var step = 0; club.ElapsedTime <= club.maxTime; step++)
        {
            if (step % (int)MathF.Round(Negotiator.reactionTime / StepSeconds) == 0) club.React(reach);
            club.Move(StepSeconds);
            underWay.Enqueue(planned = nextReach(club, planned));
            reach = underWay.Dequeue();
            if (club.Gap(reach) < Negotiator.handShakeMinDistance) return Math.Clamp(club.Generosity, 0, 1);
        }
        return 0;
    }

    List<float> Results(string who, int strength, Func<Negotiator, float, float> nextReach)
    {
        using var luck = Dice.Apart(seed: 1);
        List<float> results = [.. Enumerable.Range(0, Games).Select(_ => Play(strength, nextReach)).Order()];
        output.WriteLine($"{who} against {strength}: mean {results.Average():0.00}, worst tenth {results[Games / 10]:0.00}, "
            + $"median {results[Games / 2]:0.00}, best tenth {results[Games * 9 / 10]:0.00}");
        return results;
    }

    List<float> Luring(int strength, float greed) =>
        Results($"greed {greed}", strength, (club, reach) => Haggler.NextReach(club, reach, greed, StepSeconds));

    [Theory, InlineData(20), InlineData(55), InlineData(90)]
    public void Patience_pays_and_greed_is_a_risk(int strength)
    {
        var rushing = Results("rushing", strength, (_, reach) => Math.Min(1, reach + 3 * StepSeconds));
        var (hasty, patient, greedy) = (Luring(strength, 0.3f), Luring(strength, 0.7f), Luring(strength, 1));

        Assert.InRange(rushing.Average(), 0, 0.1f);
        Assert.True(patient.Average() > hasty.Average() + 0.15f, "patience pays");
        Assert.True(greedy.Average() < patient.Average() - 0.05f, "holding out for all earns less on average");
        Assert.True(greedy[Games * 9 / 10] > 0.9f, "the most can be had");
        Assert.True(greedy[Games / 10] < 0.3f, "and nearly all can be lost");
    }

    [Fact]
    public void A_strong_club_pulls_back_from_a_hand_that_rushes_at_it()
    {
        using var luck = Dice.Apart(seed: 1);
        var pullBacks = Enumerable.Range(0, Games).Count(_ =>
        {
            var club = new Negotiator(strength: 95);
            club.React(playerReach: 0.8f);
            return club.enemyTargetL < 0;
        });
        Assert.InRange(pullBacks, Games * 0.8, Games);
    }
}
