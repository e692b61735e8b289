/*
 * Follows the training of one skill from its paid start over the countdown to its end, once by
 * waiting and once with gems, and then hands out the points of a drink. Steps notes the power at
 * the start and adds one for each finished training. ReadBubble comes before any training, and
 * Drink comes last before the restart, because the closing sums include its points.
 */
using static Game.Match.Core.SCTypes;

namespace Tests.Visual;

/// <summary>One skill is trained to its end, another is finished with gems, and a drink's points are given.</summary>
class SkillTrainingScene : TrainingPageScene
{
    const string Power = "Container_Skill_Power/", Train = "Available_InProcess/Button_Train", Close = "PopUp_Training/Button_Close";

    static SkillsMNG Skills => SkillsMNG.Instance;
    /// <summary>
    /// Asked for anew at each use, so it must only be used while the page has a popup open.
    /// </summary>
    static TrainingPopUp PopUp => Page.GetTrainingPopUp()!;

    protected override void Steps()
    {
        StartOnPage();
        Career.Give(coins: 1000, gems: 50);
        ReadBubble();

        TapAndWait(Power + "States_No_Training/Button_Train");
        PicturesInBothShapes("available");
        // The coins are worked out before the clicks, with the price already taken off: 1000 coins
        // and a price of 100 would give 900. Eight clicks may not cost more than that.
        var (coins, power) = (Player.getCoins - Skills.GetSCPrice(TrainingType.Potencia), Skills.Power);
        GoOnClickingOnTrain();
        Check("it runs, and is paid once", () => Skills.GetState(TrainingType.Potencia) == TrainingState.InProcess
            && Player.getCoins == coins);
        PicturesInBothShapes("running");
        TapAndWait(Close);
        var time = Table.All<TrainingSkillInfo>().First().Find<Label>("State_Training/Timer_Small/Label_Time");
        var shown = time.Text;
        // Slightly more than a second, so a countdown in seconds must have moved on by at least
        // one.
        Seconds(1.1f);
        Check("its block counts down", () => time.IsShown && time.Text != shown);
        Picture("page");

        TapAndWait("Container_Skill_Speed/States_No_Training/Button_Train");
        Expect("Block_Level");
        Picture("blocked");
        TapAndWait(Close);
        TapAndWait(Power + "State_Training/Timer_Small/Button_Video_Gems");
        // Puts the game away for exactly the time that is left, so the training is due when it
        // comes back.
        Career.Minimise(TimeSpan.FromSeconds(Skills.GetTimeRemaining(TrainingType.Potencia)));
        var bar = PopUp.Find<Bar>("Skills/Progress_Train_Fill");
        // The bar has to be caught while it is still rising. The label is read 0.3 seconds later,
        // and int.TryParse turns down a number with a fraction.
        Until("the bar rises in green", () => bar.Tint is not null && bar.Get<ProgressBarLerper>().IsPlaying);
        Seconds(0.3f);
        Check("it counts in whole points", () => int.TryParse(bar.Find<Label>("Label_Num").Text, out _));
        Check("the popup has changed by itself", () => PopUp.GetTrainButton().IsShown && Skills.Power == power + 1);
        Seconds(3);

        Tap(Train);
        Seconds(2);
        // Takes the price from the key right before the tap, so what is paid must match what was
        // shown: 50 gems and a price of 7 would leave 43.
        var gems = Player.Gems - (int)PopUp.GetGemsButton().Find<Label>("Price/Label_Price").Number;
        TapAndWait("Button_Video_Gems_Small");
        Check("the gems that were shown finish it", () => Player.Gems == gems && Skills.Power == power + 2);
        Seconds(3);
        TapAndWait(Close);

        Drink();
        Career.Restart();
        // Power has two trainings and one point of the drink, hence + 3. Speed began level with
        // power and got two points of the drink, hence + 2.
        Check("the account agrees", () => (Skills.Power, Skills.Speed) == (power + 3, power + 2));
    }

    /// <summary>On its right half, where the key for gems comes.</summary>
    void GoOnClickingOnTrain()
    {
        Step("click again and again on Train");
        var key = PopUp.GetTrainButton();
        // A quarter of the width to the right of the middle, so a key with its middle at 200 and a
        // width of 120 is hit at 230, and then scaled to the window. The place is fixed before the
        // loop, so later clicks land there whatever key has come up.
        var place = new Vector2(key.ScreenArea.MidX + key.ScreenArea.Width / 4, key.ScreenArea.MidY) * key.Root!.Scale;
        for (var click = 0; click < 8; click++)
        {
            Running.Click(place);
            Running.Seconds(0.4f);
        }
    }

    void ReadBubble()
    {
        TapAndWait(Power + "Button_Info");
        Expect("Bubble_Skill_Info");
        Picture("bubble");
        // Fetched before the second tap, so the same bubble can be asked afterwards whether it has
        // gone.
        var bubble = Table.All<TrainingSkillInfo>().First().Find("Panel_Bubble");
        TapAndWait("Bubble_Skill_Info");
        Check("the second tap hides the bubble", () => !bubble.Active);
    }

    void Drink()
    {
        Career.Give(coins: 50_000, gems: 500);
        var drink = ShopMNG.Instance.GetEnergyItems()
            .First(item => item.Value.Type == ComprableEnergy.ComprableEnergyTypes.DrinkLightning).Key;
        ShopHelper.Instance.SendEnergyPurchase(drink, withGems: false);
        ShopHelper.Instance.BuyEnergy(drink, null);
        Seconds(1);
        PicturesInBothShapes("drink");
        var goOn = TrainingSkillsPopupController.Instance.Find<Button>("Panel_EnergyAddSkills/Button_Continue");
        // Two points go to speed and one to power, a split that the last check in Steps counts on.
        // The key to go on must stay disabled until the third is given.
        foreach (var skill in new[] { "Velocidad", "Velocidad", "Power" })
        {
            Check("the points must be given first", () => !goOn.Enabled);
            TapAndWait($"Container_Skill_{skill}/Button_Add");
        }
        Picture("drink given");
        TapAndWait("Panel_EnergyAddSkills/Button_Continue");
        Expect("Panel_EnergyAddSocialRelations");
    }
}
