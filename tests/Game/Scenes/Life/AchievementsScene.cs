namespace Tests.Visual;

/// <summary>The tenth goal: the badge, the list, two rewards in a row and the level that they bring.</summary>
sealed class AchievementsScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        var badge = OnHome<SceneObject>("Container_Data_Top/Button_Achiv/Notification");
        Check("nothing waits", () => !badge.Active);
        var figures = DataManager.Instance.ClubCareerStats;
        (figures.Goals, figures.Assists, figures.Matches, figures.CumulativeScore) = (10, 2, 1, 5);
        LogrosMNG.Instance.TeamAscensionAchievementsCheck();
        Hub.ShowMainNavPanel();
        Until("the badge is lit", () => badge.Active);

        Tap("Button_Achiv");
        Seconds(2.5f);
        Picture("list");
        var screen = Hub.AchievementsGUI;
        var rows = screen.Object.All<ListView>().Single().Rows.ToList();
        Check("rewards come first", () =>
            rows.Take(3).Select(row => row.Find("Container_Collect").Active).SequenceEqual([true, true, false]));
        Check("no two rows have the same picture", () => rows
            .Select(row => Sight.ImageOf(row.All<Picture>().Single(sign => sign is { Name: "Sprite_Achievement", ActiveInHierarchy: true })))
            .Distinct().Count() == rows.Count);
        Check("the bar shows two steps", () =>
            KMath.Similar(screen.Object.All<ProgressBarLerper>().Single().Object.Get<Meter>().Value,
                2f / LogrosMNG.Instance.AchievementCount, 0.005f));

        Tap("Score 3 goals");
        Seconds(0.5f);
        Picture("collected");
        Resize(1280, 720);
        Seconds(2);
        Picture("wide");
        var coins = PlayerMNG.Instance.getCoins;
        Tap("Score 10 goals");
        Until("the new level is shown", () => screen.Object.All<PostMatchLevelUpGUI>().Any());
        Seconds(2);
        Picture("level");
        Check("the coins are paid", () => PlayerMNG.Instance.getCoins == coins + 250);
        var worth = LogrosMNG.Instance.AchievementList.Single(one => one.Type == AchievementTypes.TransferValue).GetProgressText();
        Check($"the list knows that he is worth more: {worth}", () =>
            rows.Any(row => row.Find<Label>("Container_Disable/Label_Progress").Text == worth));
        Expect("Container_LevelUp/Panel_Level/Label_Continue");
        Tap("Container_LevelUp");

        LogrosMNG.Instance.AchievementList.Single(one => one.Completed).StepAdvance();
        Tap("Button_Exit");
        Seconds(1);
        Check("the badge is out", () => !badge.Active);
        Texts.Language = "German";
        Resize(540, 960);
        Tap("Button_Achiv");
        Seconds(2);
        screen.Object.All<Scroll>().Single().CenterOn(rows[^1], smooth: false);
        Seconds(0.5f);
        Picture("German end");
        Tap("Container_Coin/Button_Add");
        Until("the purse has led to the shop", () => !screen.IsOpen && Navigation.currentSelectedContainer == MainNavContainer.SHOP);
    }
}
