using Game.Testing;

namespace Tests.Visual;

/// <summary>What the player gets between two matches counts in the next one: boots, a trained skill, a car and a sponsor.</summary>
sealed class WhatHeOwnsScene : MatchDayScene
{
    const string Boots = "Boots_Epic_01";

    protected override void Steps()
    {
        StartAtHome();
        Career.SkipMatchdays(10);
        PlayfabManager.Instance.GrantGifts([$"Item,{Boots}"], null);
        Career.Settle();
        Career.Restart();
        Seconds(1);
        BuyACar();
        WinASponsor();
        PlayInNewBoots();
        Career.Restart(isKilled: true);
        Check("he still wears the boots", () => InventoryManager.Instance.EquippedBootsID == Boots);
        Seconds(1);
        CheckFansBar();
    }

    void BuyACar()
    {
        Career.Give(coins: 100_000);
        LujoMNG.Instance.ComprarItem("SportsCar", withGems: false);
        CheckFansBar();
    }

    void CheckFansBar()
    {
        TapAndWait("Container_Resp/Button_Social");
        Seconds(3);
        var bonus = LujoMNG.Instance.GetFansBonus();
        var bar = Navigation.Object.All<LuxuryBonusFansUpdater>().First(display => display.IsShown);
        Check("the fans' bar shows the car's bonus",
            () => bonus > 0 && bar.Find<Label>("Progress_Bar_Luxury/Label_Num").Text == $"+{bonus}");
        Picture("fans");
        TapAndWait("Container_Resp/Button_Home");
    }

    void WinASponsor()
    {
        TrialCareer.Equip("Agent_Common_01", level: 2);
        Check("the fans bring a sponsor", () => PatrocinadoresMNG.Instance.CheckSponsors() == 1);
    }

    void PlayInNewBoots()
    {
        InventoryManager.Instance.AutoEquipCard(Boots);
        SkillsMNG.Instance.StartUnlock(SCTypes.TrainingType.Potencia);
        SkillsMNG.Instance.PayUnlock(SCTypes.TrainingType.Potencia);
        var power = 21 + InventoryManager.Instance.GetTotalEquipmentSkill(CardSkills.Power);
        var (expected, used) = (power / 100f * MoralMNG.Instance.SkillsMultiplier, 0f);
        GoToTable();
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        var coins = Player.getCoins;
        using (new PaperMatches { Wins = true }) PlayOnPaper(atFinalWhistle: () => used = PlayerSkillsINFO.BaseShoot);
        Check("the match used the new boots and the new point", () => power >= 30 && Math.Abs(used - expected) < 0.0001f);

        var (wages, goals) = (MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente(), DataManager.Instance.ClubCareerStats.Goals);
        Check("the sponsor pays", () => MatchINFO.GetCoinsPatrocinio() == 25);
        var person = new Person(Career, seed: 1);
        person.Until("he has been paid", () => Player.getCoins == coins + wages || GoesOn());
        var counter = InHud<Label>("Container_Coin/Button_Add/Label_Value");
        person.Until("he is at Home", () => counter.IsShown || GoesOn());
        Check("the coins run from what he had before the match", () => int.Parse(counter.Text) < coins + wages);
        person.Until("nobody speaks to him", () => person.Reaches("Button_User"));
        TapAndWait("Button_User");
        var shown = UserProfileGUI.Instance.Object.All<Label>().First(label => label.Name == "Label_Goals_User");
        Check("his goals stand on his profile", () => goals > 0 && shown.Text == $"{goals}");
        Picture("profile");

        bool GoesOn()
        {
            person.TryTap("Button_Continue");
            return false;
        }
    }
}
