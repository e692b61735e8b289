using Game.Testing;
using Tests.Economy;
using Tests.Online;

namespace Tests.Visual;

/// <summary>From Home over the match and all pages after it back to Home, skipping nothing.</summary>
sealed class WholeMatchDayScene : MatchDayScene
{
    protected override void Steps()
    {
        StartAtHome();
        Use(PretendedNetwork.Connect());
        var (energy, coins) = (Player.getEnergyPieces(), Player.getCoins);
        GoToTable();
        ReadHeader();
        PicturesInBothShapes("table");
        ComeBackInGerman();
        TryToGoOnTired();
        var strengths = Strengths("Label_Power_Left_Num", "Label_Power_Right_Num");
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        Check("the map page has the same strengths", () => strengths.SequenceEqual(
            Strengths("Container_Data_Player_Left/Resume_Skill", "Container_Data_Player_Right/Resume_Skill")));
        LookAtMap();
        Play(energy);
        ReadPerformance();
        ReadEarnings(energy, coins);
        ReadNewspaper();
        AccountAgrees.Check(Career);
    }

    void ReadHeader()
    {
        var header = Hub.PreMatchMapGUI.Find("Panel_PreMatch/Container_HeaderPreMatch");
        var own = header.Find(MatchINFO.IsPlayerLocal ? "Container_Power/Base_Left" : "Container_Power/Base_Right");
        var stars = DataManager.Instance.Equipos[Player.EquipoID].CalculateTeamStars(false);
        Check("the header compares the two sides", () => header.Find<Label>("Label_Result").Text == "VS"
            && own.Find<Label>("Elo_Info/Label_Elo_Value").Text == $"{Player.Elo}"
            && own.Find("Star_Team").Children.Count(half => half.Active) == stars);
    }

    /// <summary>The home side's first.</summary>
    static string[] Strengths(params string[] places) =>
        [.. places.Select(place => Hub.PreMatchMapGUI.Object.All<Label>().First(label => label.Path.Contains(place)).Text)];

    void ComeBackInGerman()
    {
        TapAndWait("Panel_PreMatch/Button_Back");
        Texts.Language = "German";
        GoToTable();
        Expect("Spieltag 1");
        Picture("table german");
        Texts.Language = "English";
    }

    void TryToGoOnTired()
    {
        var spent = Player.getEnergyPieces() - 3;
        Career.Give(energy: -spent);
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        Check("three pieces lead to the energy panel, not to the map",
            () => EnergyPurchaseGUI.InstanceOrNone is not null && Sight.PlaceOf("Container_Activate/Button_Play") is null);
        Picture("tired");
        TapAndWait("ButtonHaveEnergy/Base_Border");
        Career.Settle();
        Seconds(1);
    }

    void LookAtMap()
    {
        PicturesInBothShapes("map");
        var before = (KitGlobals.Friend.FirstColor, KitGlobals.Enemy.FirstColor);
        Tap("Button_ChangeKit");
        Check("the first press changes only his own team's shirts",
            () => KitGlobals.Friend.FirstColor != before.Item1 && KitGlobals.Enemy.FirstColor == before.Item2);
        Tap("Button_ChangeKit");
        Check("the second brings them back", () => KitGlobals.Friend.FirstColor == before.Item1);
        for (var press = 3; press <= 4; press++) Tap("Button_ChangeKit");
        var cases = Enumerable.Range(0, 4).Select(_ =>
        {
            Tap("Button_ChangeKit");
            return MaterialsMNG.Instance.CasosEquipacion;
        }).ToList();
        Check("the fourth change brings the first kits back", () => cases is [1, 2, 3, 0]);
        TapAndWait("Button_Info_Teams");
        PicturesInBothShapes("skills");
        TapAndWait("Panel_Info_Teams");
        TapAndWait("Button_Boots");
        PicturesInBothShapes("deck");
        TapAndWait("Container_Match_Deck/Button_Close");
        InventoryManager.Instance.AutoEquipCard(Career.GiveCards("Boots_Legendary_01", 1).ID);
        Seconds(1);
        Check("the deck's key shows the boots that he wears",
            () => Hub.PreMatchMapGUI.Find<Picture>("Panel_PreMatch/Container_Pre_Map/Container_Activate/Button_Boots/Item").Source == "Spr_Boots_Legendary_01");
        Picture("other boots");
    }

    void Play(int energy)
    {
        Tap("Container_Activate/Button_Play");
        Hub.PreMatchMapGUI.OnButtonPlay();
        Seconds(1.8f);
        Check("the match waits its two seconds", () => !LoadingScreenHelper.Instance.IsLoading);
        Check("two presses take one match's energy", () => Player.getEnergyPieces() == energy - ZVValues.ENERGY_CONSUMPTION_PER_MATCH);
        Player.UpdateExperience(Player.MaxExp - Player.CurExp - 1, "", test: false);
        using (new PaperMatches { Wins = true }) PlayOnPaper(atFinalWhistle: () => MatchINFO.PlayerScore = 10);
        Expect($"{MatchINFO.Result.HomeGoals}-{MatchINFO.Result.AwayGoals}");
        PicturesInBothShapes("result");
    }

    void ReadPerformance()
    {
        Texts.Language = "German";
        Tap("Container_Post_Clasification/Button_Continue");
        Check("the rating has a comma from the start", () => Sight.PlaceOf("0,0") is not null);
        Texts.Language = "English";
        Expect("Container_LevelUp/Panel_Level/Label_Continue");
        Seconds(0.4f);
        PicturesInBothShapes("level up");
        Tap("Container_LevelUp");
        Until("the page is complete", () => PostMatchGUI.wantToContinue, atMostSeconds: 20);
        PicturesInBothShapes("performance");
    }

    void ReadEarnings(int energy, int coins)
    {
        Tap("Container_Post_Level/Button_Continue");
        Seconds(1);
        Check("the key does not promise more than to end the counting", () => Sight.PlaceOf(Texts.Get("K_Continue")) is null);
        Picture("counting");
        // Whatever had not been counted yet stands there afterwards, and one click leads on.
        Tap("Button_VideoReward");
        Until("the video has paid", () =>
            Player.getEnergyPieces() >= energy - ZVValues.ENERGY_CONSUMPTION_PER_MATCH + ZVValues.REWARDED_VIDEO_ENERGY);
        Seconds(1);
        PicturesInBothShapes("earnings");
        var total = Hub.Object.All<EarningsPage>().Single().Find<Label>("Data_Earnings/Base_Row_Total_Coins/Label_Amount");
        Check("he has what the page shows", () => $"{Player.getCoins - coins}" == total.Text);
    }

    void ReadNewspaper()
    {
        var contract = ProgressionMNG.Instance.Contract;
        ProgressionMNG.Instance.AgreeOn(contract.CurrentTerms with { Salary = 600 }, baseSalary: 600);
        Tap("Container_Post_Earnings/Button_Continue");
        Seconds(1.5f);
        Expect($"{MatchINFO.Result.HomeGoals}-{MatchINFO.Result.AwayGoals}");
        Expect("Week 1 - 2019");
        PicturesInBothShapes("newspaper");
        var coins = Player.getCoins;
        TapAndWait("Button_ConnectFacebook_Reward");
        Check("sharing pays a third of his salary, once",
            () => Player.getCoins == coins + 200 && Sight.PlaceOf("Button_ConnectFacebook_Reward") is null);
        Tap("Container_Post_Newspaper/Button_Continue");
        Expect("Container_NextMatch/Button_Play");
    }
}
