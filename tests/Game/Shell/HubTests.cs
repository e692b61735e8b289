using Game.Testing;
using Tests.Economy;

namespace Tests.Shell;

public sealed class HubTests : IDisposable
{
    readonly CareerTry career = new();

    public void Dispose() => career.Dispose();

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    [Fact]
    public void The_menu_comes_back_once_although_the_boxes_could_not_be_read()
    {
        var returns = 0;
        Hub.MainNavigationGUI.OnEnabledCallback += () => returns++;
        Hub.DeactivateMainNavPanel();
        career.Faults.IsAway = true;
        Hub.OnShowNewpaper();
        Hub.ShowMainNavPanel();
        Hub.ShowMainNavPanel();
        Assert.Equal(0, returns);
        career.Game.Until(() => Hub.MainNavPanel.Active, 60);
        Assert.Equal(1, returns);
    }

    [Fact]
    public void The_comparison_with_the_rival_knows_a_training_that_has_just_ended()
    {
        SkillsMNG.Instance.TrainingCompleted(SCTypes.TrainingType.Tecnica);
        Hub.ContainerHomeGUI.OnButtonTeamInfo();
        var side = MatchINFO.IsPlayerLocal ? "Left" : "Right";
        var own = Hub.ScreenOf<TeamSkillsPanel>().Find($"Container_Panel_Tween/Container_Data_Player_{side}");
        Assert.Equal(SkillsMNG.Instance.GetTechnique().ToShownText(), own.Find<Label>("Base_Skill_Technique/Label_Num").Text);
    }

    [Fact]
    public void The_pages_before_a_match_follow_a_training_that_ends_meanwhile()
    {
        career.Give(coins: 5000, gems: 500);
        Hub.MainNavigationGUI.OnButtonPlayMatch();
        career.Game.Seconds(1);
        Check("Container_Power/Base_", "/Label_Power_");
        Hub.PreMatchClasificationGUI.OnButtonContinue();
        career.Game.Seconds(1);
        Check("Container_Data_Player_", "/Resume_Skill");

        void Check(string place, string number)
        {
            var before = (int)SkillsMNG.Instance.PlayerSkillsSum;
            foreach (var type in Enum.GetValues<SCTypes.TrainingType>())
            {
                SkillsMNG.Instance.UnlockSuccessful(type, withGems: false);
                SkillsMNG.Instance.PayUnlock(type);
            }
            career.Game.Seconds(1);
            var shown = Hub.PreMatchMapGUI.Object.All<Label>()
                .First(label => label.Path.Contains($"{place}{(MatchINFO.IsPlayerLocal ? "Left" : "Right")}{number}"));
            Assert.Equal((true, $"{before + 1}"), (shown.IsShown, shown.Text));
        }
    }

    [Fact]
    public void A_look_at_the_match_of_an_event_leaves_the_stars_of_the_next_rival_as_they_were()
    {
        TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, skill: 100, elo: 600);
        Hub.ContainerHomeGUI.UpdateOwnedItems();
        var before = Stars();
        Hub.DeactivateMainNavPanel();
        MatchINFO.CurrentCompetition = null;
        Hub.ShowMainNavPanel();
        career.Game.Seconds(1);
        Assert.Equal((true, before), (Hub.MainNavPanel.Active, Stars()));

        static int Stars() => Hub.ScreenOf<NextMatchCard>().Find($"Team_{(MatchINFO.IsPlayerLocal ? "Right" : "Left")}/Star_Team")
            .Children.Count(half => half.Active);
    }

    [Theory]
    [InlineData(175, "Item_Cup_07")]
    [InlineData(75, "Item_Cup_06")]
    [InlineData(71, "Item_Cup_06")]
    public void A_league_has_the_cup_of_its_nation(int nation, string cup)
    {
        DataManager.Instance.LoadAllCSVData();
        var leagues = DataManager.Instance.Competiciones.Values.OfType<Liga>().Where(league => league.NacionID == nation);
        Assert.Equal([cup], leagues.Select(UtilsGUI.CalculateCompetitionSprite).Distinct());
    }

    [Theory]
    [InlineData(2, 70, 20, false, "Green", "K_TopForm", 0)]
    [InlineData(1, 70, 20, true, "Orange", "K_Sub", 1)]
    [InlineData(1, 30, 3, false, "Orange", "K_Sub", 2)]
    [InlineData(1, 70, 3, false, "Orange", "K_Sub", 3)]
    [InlineData(1, 5, 20, false, "Orange", "K_NotPicked", 2)]
    [InlineData(0, 15, 3, false, "Grey", "K_OutOfEnergy", 3)]
    [InlineData(0, 5, 3, false, "Red", "K_NotPicked", 2)]
    [InlineData(0, 15, 20, false, "Red", "K_NotPicked", 2)]
    public void The_play_button_says_whether_and_why_the_player_is_picked(
        int status, int coach, int pieces, bool isForcedOut, string color, string word, int reason)
    {
        TrialCareer.SetRelationship(RelacionesMNG.COACH, coach);
        PlayerMNG.Instance.SetEnergyPiecesWithoutSave(pieces);
        PlayerMNG.Instance.GetForzarSustituto = isForcedOut;
        var button = Hub.ScreenOf<CallUpButton>();
        button.Show(status);
        Assert.Equal(reason, Hub.ContainerHomeGUI.CaseSwitch);
        Assert.Equal([$"Base_{color}", "Base_Vurudu_State"],
            button.Object.Children.Where(part => part is { Active: true, Name: not "" }).Select(part => part.Name));
        Assert.Equal(Texts.Get(word), button.Find<Label>($"Base_{color}/Label_Form").Text);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Play_leads_to_the_match_with_four_pieces_and_to_the_energy_panel_with_three(int pieces, bool isOnHisWay)
    {
        career.Give(energy: pieces - PlayerMNG.MaxEnergyPieces);
        Hub.MainNavigationGUI.OnButtonPlayMatch();
        Assert.Equal((isOnHisWay, !isOnHisWay),
            (Hub.PreMatchClasificationGUI.Find("Panel_PreMatch").Active, EnergyPurchaseGUI.InstanceOrNone is not null));
    }

    [Theory]
    [InlineData("Time_Chest_01/Button_Box_Unlocked/Base_Label_Num", "Panel_BoxBuy/Container_Base/Base_Time_Open")]
    [InlineData("Panel_MainNav/Container_EnergyRecoveryTimer", "Container_RefillEnergy/Container_EnergyRecoveryTimer")]
    public void A_panel_counts_down_in_step_with_the_page_behind_it(string onPage, string onPanel)
    {
        career.WinMatch();
        BoxSlotsMNG.Instance.StartUnlock(0);
        career.Give(energy: -4);
        career.Settle();
        career.Game.Seconds(1.4f);
        if (onPanel.Contains("Box")) BoxSlotsGUI.Instance.ClickOpen(0);
        else EnergyPurchaseGUI.ShowEnergyPurchasePanel(onMatch: false);
        career.Game.Seconds(0.3f);
        var labels = new[] { onPage, onPanel }.Select(place =>
            Scenes.Root.All<Label>().Single(label => label.IsShown && label.Path.EndsWith($"{place}/Label_Time"))).ToList();
        var seconds = 0;
        for (var frame = 0; frame < 90; frame++)
        {
            var before = labels.ConvertAll(label => label.Text);
            career.Game.Frames();
            var changed = labels.Zip(before, (label, text) => label.Text != text).ToList();
            Assert.Equal(changed[0], changed[1]);
            seconds += changed[0] ? 1 : 0;
        }
        Assert.InRange(seconds, 2, 4);
    }

    [Fact]
    public void New_events_are_announced_once_the_lesson_of_their_level_is_over()
    {
        TutorialManager.Instance.StartNegotiationTutorial();
        career.RaiseToLevel(3);
        var badge = Hub.Object.All<Widget>().Single(widget => widget.Name == "Container_NewEvent");
        Assert.False(badge.Active);
        TutorialManager.Instance.ClearNegotiationTutorial();
        Assert.True(badge.Active);
    }

    [Fact]
    public void Events_are_no_news_once_he_has_seen_them_though_no_badge_led_him_there()
    {
        career.RaiseToLevel(3);
        Hub.MainNavigationGUI.JumpToTab(MainNavContainer.EVENTS);
        career.Game.Until(() => ChallengeInfoState.IsInChallengeMatch, 30);
        Assert.False(ChallengeGUI.ThereAreNewEvents());
    }

    [Fact]
    public void A_lesson_that_begins_when_the_achievements_close_keeps_him_on_Home()
    {
        career.Restart();
        career.RaiseToLevel(3);
        Hub.AchievementsGUI.OnAchievementsClick();
        career.Game.Seconds(2);
        TutorialManager.Instance.StartNegotiationTutorial();
        Hub.ContainerHomeGUI.OnCoinsButtonClicked();
        career.Game.Seconds(2);
        Assert.Equal((true, MainNavContainer.HOME), (TutorialManager.Instance.IsLeading, Hub.MainNavigationGUI.currentSelectedContainer));
    }

    [Fact]
    public void A_lesson_that_begins_under_a_dragging_finger_still_shows_what_it_points_at()
    {
        career.Restart();
        career.RaiseToLevel(3);
        TutorialManager.Instance.StartNegotiationTutorial();
        for (var step = 0; step <= 10; step++)
        {
            if (step == 5) TutorialManager.Instance.OnBackToMainNavigation();
            Touches.Set(0, Window.Size * new Vector2(0.9f - 0.08f * step, 0.6f), isDown: step < 10);
            career.Game.Frames();
        }
        career.Game.Seconds(1);
        var person = new Person(career, seed: 1);
        person.Until("the career's panel is open", () => Hub.ScreenOf<CareerGUI>().Find("Panel_Career").Active);
    }

    [Fact]
    public void The_energy_that_a_match_costs_does_not_change_its_call_up()
    {
        career.Give(energy: PlayerMNG.PiecesForAMatch - PlayerMNG.MaxEnergyPieces);
        var player = PlayerMNG.Instance;
        var status = player.CheckStatusConvocado();
        Hub.PreMatchMapGUI.OnButtonPlay();
        Assert.NotEqual(CallUp.Out, status);
        Assert.Equal((0, status), (player.getEnergyPieces(), player.MatchSummonStatus));
    }

    [Fact]
    public void Home_compares_the_player_with_the_rival_of_the_coming_match()
    {
        career.SkipMatchdays(1);
        Hub.ShowMainNavPanel();
        var side = MatchINFO.IsPlayerLocal ? "Right" : "Left";
        var power = Hub.ScreenOf<TeamSkillsPanel>()
            .Find<Label>($"Container_Panel_Tween/Container_Data_Player_{side}/Base_Skill_Power/Label_Num");
        Assert.Equal($"{MatchINFO.RivalSkills!.Power}", power.Text);
    }
}
