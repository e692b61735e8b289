using Game.Testing;

namespace Tests.Journeys;

public class MatchJourneyTests
{
    /// <summary>The break and the result both wait for the player, so each half may take as long as it likes.</summary>
    const string Script = """
        tap Button_Swipes
        wait 0.5
        tap By itself
        wait 0.5
        tap Button_Chances
        wait 0.5
        tap End to end
        wait 0.5
        tap Play match
        wait 3
        picture match-walk-out
        wait 90
        expect Half-time
        picture match-half-time
        tap Container_ScoreIntro/Button_Continue
        wait 70
        expect Result/Label_Rating
        picture match-result
        tap Result/Button_Continue
        expect Play match
        quit
        """;

    [Fact]
    public void A_match_is_played_in_the_window_from_the_walk_out_to_the_table()
    {
        using var journey = new Journey();
        Assert.True(journey.Play(Script, "--scene MatchTest --seed 3 --speed 100 --size 540x960") == 0, journey.Errors);
    }
}
