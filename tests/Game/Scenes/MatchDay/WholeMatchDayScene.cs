namespace Tests.Visual;

/// <summary>From Home over the match and all pages after it back to Home, skipping nothing.</summary>
sealed class WholeMatchDayScene : MatchDayScene
{
    protected override void Steps()
    {
        StartAtHome();
        var (energy, coins) = (Player.getEnergyPieces(), Player.getCoins);
        GoToTable();
        PicturesInBothShapes("table");
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        PicturesInBothShapes("map");
        TapAndWait("Button_Info_Teams");
        PicturesInBothShapes("skills");
        TapAndWait("Panel_Info_Teams");
        TapAndWait("Button_Boots");
        PicturesInBothShapes("deck");
        TapAndWait("Container_Match_Deck/Button_Close");

        Tap("Container_Activate/Button_Play");
        Hub.PreMatchMapGUI.OnButtonPlay();
        Check("two presses take one match's energy", () => Player.getEnergyPieces() == energy - 4);
        PlayOnPaper(atFinalWhistle: () => (MatchINFO.Experience, MatchINFO.PlayerScore) = (Player.getMaxExperience() + 5, 10));
        Expect($"{MatchINFO.Result.HomeGoals}-{MatchINFO.Result.AwayGoals}");
        PicturesInBothShapes("result");

        Tap("Container_Post_Clasification/Button_Continue");
        Expect("Container_LevelUp/Panel_Level/Label_Continue");
        Seconds(0.4f);
        PicturesInBothShapes("level up");
        Tap("Container_LevelUp");
        Until("the page is complete", () => PostMatchGUI.wantToContinue, atMostSeconds: 20);
        PicturesInBothShapes("performance");

        Tap("Container_Post_Level/Button_Continue");
        Until("the coins are counted", () => PostMatchGUI.earningsAnimationFinished);
        TapAndWait("Container_Post_Earnings/Button_Continue");
        PicturesInBothShapes("earnings");
        Check("he has what the page shows", () => Player.getCoins == coins + MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente());
        Tap("Button_VideoReward");
        Until("the video has paid", () => Player.getEnergyPieces() >= energy - 2);
        Seconds(1);

        Tap("Container_Post_Earnings/Button_Continue");
        Seconds(1.5f);
        PicturesInBothShapes("newspaper");
        Tap("Container_Post_Newspaper/Button_Continue");
        Expect("Container_NextMatch/Button_Play");
        Game.Testing.AccountAgrees.Check(Career);
    }
}
