using static Game.Ui.Shell.MainNavigationGUI;

namespace Tests.Visual;

/// <summary>Home shows the next match. All five pages are reached by tab, finger and wheel, and Escape asks once.</summary>
sealed class NavigationScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        Home();
        Pages();
        CardBadges();
        StrongerRival();
        Quitting();
        Resize(1280, 720);
        Seconds(0.5f);
        CheckPage(MainNavContainer.HOME);
        Picture("wide");
        Tap("Button_TeamInfo");
        Seconds(0.5f);
        Picture("wide comparison");
    }

    void Home()
    {
        var fixture = CompetitionManager.Instance.TemporadaActual.GetSiguienteEncuentroJugador()!;
        var teams = DataManager.Instance.Equipos;
        Check("the home side stands on the left", () =>
            OnHome<Label>("Container_NextMatch/Team_Left/Label_Team").Text == teams[fixture.EquipoLocalID].ShownName);
        Expect(teams[fixture.EquipoVisitanteID].ShownName);
        Expect("Button_Play/Base_Green");
        Picture("home");
        Tap("Button_TeamInfo");
        Seconds(0.5f);
        Check("the rival's skills are there", () =>
            OnHome<SceneObject>("Container_NextMatch/Panel_Info_Teams").All<Label>()
                .Any(label => label.Text == $"{MatchINFO.RivalSkills!.Power}"));
        Check("both sides have their names over their numbers", () => new[] { ("Left", fixture.EquipoLocalID), ("Right", fixture.EquipoVisitanteID) }
            .All(side => OnHome<Label>($"Container_NextMatch/Panel_Info_Teams/Container_Panel_Tween/Container_Data_Player_{side.Item1}/Label_Name").Text
                == teams[side.Item2].ShownName));
        Picture("comparison");
        Until("the comparison closes by itself", () => Sight.PlaceOf("Panel_Info_Teams") is null, atMostSeconds: 3);
        Tap("Button_Play/Base_Vurudu_State");
        Expect(Texts.Get("K_TopForm_Popup"));
        Until("the toast is gone", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup);
    }

    void Pages()
    {
        Expect("Button_Shop/Container_Label");
        Check("each tab has its page, in the same order", () =>
            Navigation.Find("Panel_MainNav/Container_MainNav/Container_Resp").Children.Select(tab => tab.Name)
                .SequenceEqual(Navigation.Pages.Select(page => $"Button_{NameOf(page)}")));
        foreach (var page in Navigation.Pages)
        {
            Tap($"Container_Resp/Button_{NameOf(page)}");
            CheckPage(page);
        }
        Check("the shop's badge has gone", () => Sight.PlaceOf("Button_Shop/Container_Label") is null);
        Running.Swipe(new(100, 400), new(460, 400));
        Wheel($"Container_{NameOf(Navigation.Pages[^2])}", -1);
        CheckPage(Navigation.Pages[^2]);
        Tap("Container_Resp/Button_Home");
        Navigation.ContainerMainNavGui.LockButtons = true;
        Tap("Container_Resp/Button_Events");
        CheckPage(MainNavContainer.HOME);
        Navigation.ContainerMainNavGui.LockButtons = false;
        Tap("Container_HUD/Container_Gem/Button_Add");
        CheckPage(MainNavContainer.SHOP);
        Step("a finger that sets off upwards never moves the pages, however far it strays");
        Running.Swipe(new(500, 800), new(60, 200));
        CheckPage(MainNavContainer.SHOP);
        Hub.HideMainNavPanel();
        Hub.ShowMainNavPanel();
        CheckPage(MainNavContainer.SHOP);
        Tap("Container_Resp/Button_Home");
        CheckPage(MainNavContainer.HOME);
    }

    void CardBadges()
    {
        InventoryManager.Instance.ObtainCard(CardsManager.Instance.GetCardByID("Boots_Rare_01")!, 20);
        Expect("Button_Training/CardNotificationNew");
        Tap("Container_Resp/Button_Training");
        CheckPage(MainNavContainer.TRAINING);
        Check("the badge for new cards gives way to that for upgrades",
            () => Sight.PlaceOf("CardNotificationNew") is null && Sight.PlaceOf("Button_Training/CardNotification") is not null);
        Picture("training tab");
        Tap("Container_Resp/Button_Home");
        CheckPage(MainNavContainer.HOME);
    }

    void StrongerRival()
    {
        var warning = OnHome<Widget>("Container_NextMatch/Container_Message");
        foreach (var (lead, warns) in new[] { (14.9f, false), (15.01f, true) })
        {
            var change = MatchINFO.RivalELOSkills - lead - SkillsMNG.Instance.PlayerSkillsSum;
            foreach (var skill in SkillsMNG.Instance.Trainings.Values) skill.Level += change;
            Hub.ContainerHomeGUI.UpdateOwnedItems();
            Check($"a rival who leads by {lead} is warned of: {warns}", () => warning.Active == warns);
        }
        PlayerMNG.Instance.FetchSkills(Hub.ContainerHomeGUI.UpdateOwnedItems);
    }

    void Quitting()
    {
        var asked = 0;
        Window.CloseAsked += () => asked++;
        Press(Key.Escape);
        Press(Key.Escape);
        Seconds(0.5f);
        Picture("quit");
        Tap("Button_Cancel");
        Check("there was one question, and the game stays", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup && asked == 0);
        Press(Key.Escape);
        Seconds(0.5f);
        Tap("Button_Accept");
        Check("the window is asked to close", () => asked == 1);
    }

    void CheckPage(MainNavContainer page)
    {
        Seconds(1);
        var tab = Navigation.Find<Button>($"Panel_MainNav/Container_MainNav/Container_Resp/Button_{NameOf(page)}");
        var area = Navigation.Find<Widget>($"Panel_MainNav/ScrollView/Table/Container_{NameOf(page)}").ScreenArea;
        Check($"{page} fills the window", () => Math.Abs(area.Left) < 1 && Math.Abs(area.Right - tab.Root!.Size.Width) < 1);
        Check("its tab is the wide one", () => tab.Selected && (Math.Abs(tab.Width - 296) < 1 || Window.Size.X > Window.Size.Y));
        Check("the game knows", () => ZVGameManager.Instance.CurrentCenteredNavContainer == page);
    }
}
