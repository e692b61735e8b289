namespace Tests.Visual;

/// <summary>The displays run from what the player saw last to what is now, also across a menu that was loaded anew.</summary>
sealed class MovingValuesScene : MenuScene
{
    static PlayerMNG Player => PlayerMNG.Instance;
    static int ShownCoins => int.Parse(InHud<Label>("Container_Coin/Button_Add/Label_Value").Text);
    static UIPiecesBar Pieces => InHud<SceneObject>("Container_Energy_State").All<UIPiecesBar>().Single();

    protected override void Steps()
    {
        StartAtHome();
        Coins();
        ConfirmedPayment();
        Energy();
        Level();
        Relationship();
    }

    void Coins()
    {
        var before = ShownCoins;
        GUIUpdatersMNG.Instance.OnPrematch();
        ReloadMenu(meanwhile: () => Career.Give(coins: 1000));
        Check("the counter is on its way from the old amount", () => ShownCoins > before && ShownCoins < before + 900);
        Seconds(4);
        Check("it has arrived, in its own size", () =>
            ShownCoins == before + 1000 && InHud<Label>("Container_Coin/Button_Add/Label_Value").Scale == Vector3.One);
    }

    void ConfirmedPayment()
    {
        var before = ShownCoins;
        Career.Give(coins: -500);
        Player.FetchCurrencyStatus();
        Seconds(1);
        Check("the account's answer does not cut the count short", () => ShownCoins < before && ShownCoins > before - 400);
        Until("it has arrived", () => ShownCoins == before - 500);
    }

    void Energy()
    {
        Player.SetEnergyPiecesWithoutSave(16);
        Check("an emptied container bursts", () => Sight.PlaceOf("Life_05/EnergyBurst") is not null);
        Seconds(0.3f);
        Picture("energy lost");
        Check("the pieces stay for a second", () => Pieces.value == 20);
        Seconds(1);
        Player.SetEnergyPiecesWithoutSave(11);
        Check("two containers spark", () => Pieces.Object.All<Widget>().Count(effect => effect.Name == "EnergySparks") == 2);
        Until("the pieces have gone", () => Pieces.value == 11, atMostSeconds: 1.5f);
    }

    void Level()
    {
        var (ring, number) = (InHud<Ring>("Container_Level/Progress_Bar_Power"), InHud<Label>("Container_Level/Label_Level"));
        Player.UpdateExperience(Player.getMaxExperience() + 10, "test", test: false);
        Seconds(0.5f);
        Check("the ring is on its way, although the account has confirmed the level", () => ring.Value is > 0.05f and < 0.6f);
        Until("the ring is full in the old level", () => ring.Value > 0.95f && number.Text == "1");
        Until("it is empty in the new one", () => ring.Value < 0.05f && number.Text == "2");
        Seconds(4);
        Check("it shows the new share", () => Math.Abs(ring.Value - Player.getExperience() / (float)Player.getMaxExperience()) < 0.001f);
        Expect($"{Player.getExperience()}/{Player.getMaxExperience()}");
    }

    void Relationship()
    {
        var relations = RelacionesMNG.Instance;
        var popup = ZVPopUpMNG.Instance.ShowBarPopupOk(
            "K_CoachRelation", "K_RelationshipDecreaseTitle", "K_Ok", PopUpBarConfig.TRAINER, null);
        var bar = popup.Find<Bar>("Container_Bar/Container_Relation/Progress_Bar");
        var mark = bar.Parent!.Add(new SceneObject("Notification"));
        Seconds(0.5f);
        var before = relations.getEntrenadorClub;
        Check("the bar is there at once, without a mark", () => Math.Abs(bar.Value * 100 - before) < 1 && !mark.Active);
        relations.IncrementarRelacion(RelacionesMNG.COACH, 20 - before, upload: false);
        Seconds(0.5f);
        Check("it falls, in red, with its mark", () =>
            bar.Value * 100 < before - 1 && bar.Value > 0.21f && bar.Tint is { First: var tint } && tint.Red > tint.Green && mark.Active);
        Picture("falling relationship");
        Expect("20%");
    }
}
