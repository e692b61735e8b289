using Game.Testing;

namespace Tests.Journeys;

/// <summary>From an empty data folder to the guide's goodbye, in the real window.</summary>
public class FirstStartTests
{
    internal const string IdolsFinal = """
        until TutoPlay_01
        wait 1
        swipe 0.562 0.735 0.694 0.282 0.4
        until TutoPlay_02
        wait 1
        picture first-free-kick
        swipe 0.559 0.736 0.765 0.558 0.851 0.435 0.837 0.344 0.759 0.275 0.663 0.220 0.4
        until TutoPlay_03
        wait 1
        swipe 0.497 0.720 0.170 0.431 0.4
        expect TutoPlay_04
        wait 1
        swipe 0.503 0.744 0.643 0.363 0.4
        expect TutoPlay_05
        wait 1
        swipe 0.505 0.635 0.73 0.26 0.4
        until SelectCharacterGUI: TutoComicPage_02, TutoComicPage_01
        """;

    internal const string NewCareer = """
        wait 1
        tap Character4/Touch
        wait 1.5
        tap NationalitySelectionGUI/Button_Accept
        tap InputName
        type Kim Okafor
        wait 1.5
        picture first-name
        tap TShirtGUI/Button_Accept_Centered
        expect Base_Collider
        wait 2
        tap Base_Collider
        wait 1
        tap StartingClubRow
        picture first-club
        tap Container_NewCareer/Button_Accept_Centered
        until TutoButtonPlay: Button_Continue
        expect Kim Okafor
        """;

    /// <summary>What the guide points at, and whatever else asks for a click on the way.</summary>
    const string Onwards =
        "Button_Cancel, Button_Accept_Centered, Container_LevelUp, AnimationHand, Base_Collider, Balloon_Tuto_Top, Button_Continue, "
        + "Panel_CardUpgrade, RewardsPanel";

    static string GuidedMatch(int number) => $"""
        until Container_ScoreIntro: {Onwards}
        add AutoPlayer /MatchGamePlay_Root
        picture first-match-{number}
        until Container_Post_Earnings: {Onwards}
        wait 4
        picture first-after-match-{number}
        """;

    [Fact]
    public void A_new_player_comes_through_the_tutorial_to_his_fourth_matchday()
    {
        using var journey = new Journey { MostSeconds = 900 };
        string[] script =
        [
            IdolsFinal, NewCareer, GuidedMatch(1), GuidedMatch(2), GuidedMatch(3),
            $"until Container_NextMatch/Button_Play: {Onwards}", "expect Base_Collider", "wait 2", "picture first-goodbye",
            "tap Base_Collider",
            "wait 1", "tap Container_NextMatch/Button_Play", "expect Panel_PreMatch", "quit",
        ];
        Assert.True(journey.Play(string.Join('\n', script), "--seed 1 --speed 100 --size 540x960") == 0, journey.Errors);
    }
}
