using Game.Testing;

namespace Tests.Journeys;

public class ShotJourneyTests
{
    [Fact]
    public void A_swipe_misses_is_taken_back_and_the_next_one_scores()
    {
        using var journey = new Journey();
        const string script = """
            tap Penalty
            wait 0.3
            tap spot-kick
            expect /MatchGamePlay_Root/UI Root/Hint
            wait 1
            picture penalty
            swipe 0.53 0.75 0.5 0.22 0.3
            tap Try again
            expect /MatchGamePlay_Root/UI Root/Hint
            wait 1
            swipe 0.53 0.75 0.72 0.56 0.78 0.34 0.3
            expect /MatchGamePlay_Root/UI Root/Headline
            wait 0.5
            picture penalty-scored
            press 0.5 0.5
            tap Skip
            expect spot-kick
            quit
            """;
        Assert.True(journey.Play(script, "--scene Plays --seed 1 --speed 20 --size 540x960") == 0, journey.Errors);
    }
}
