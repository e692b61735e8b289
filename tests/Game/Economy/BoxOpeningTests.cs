namespace Tests.Economy;

/// <summary>Whatever happens in the middle of an opening, the player ends up with what the box held, once.</summary>
public class BoxOpeningTests : EconomyTest
{
    static RewardsPanel? Panel => RewardsInstanceGUI.Instance.Object.All<RewardsPanel>().SingleOrDefault();
    static (int Coins, int Copies) Held => (Player.getCoins, Inventory.PlayerCards.Values.Sum(card => card.GetAggregatedCardAmount()));

    /// <summary>Returns what the player must hold afterwards.</summary>
    (int, int) OpenFreeBox()
    {
        var before = Held;
        BoxBase? opened = null;
        BoxManager.Instance.OnStartOpenCardBoxCallback += box => opened = box;
        RewardsGUI.Instance.OnRedBoxClick();
        Career.Game.Until(() => opened is not null);
        return (before.Coins + opened!.RewardedCoins, before.Copies + opened.RewardedCards.Values.Sum());
    }

    void TapToTheEnd()
    {
        for (var taps = 0; taps < 100 && Panel is not null; taps++)
        {
            if (Sight.PlaceOf("Label_Continue") is { } place) Career.Game.Tap(place);
            Career.Game.Seconds(0.3f);
        }
        Assert.Null(Panel);
    }

    [Fact]
    public void A_kill_loses_nothing()
    {
        var expected = OpenFreeBox();
        Career.Restart(isKilled: true);
        Assert.Equal(expected, Held);
    }

    [Fact]
    public void A_new_login_gives_nothing_twice()
    {
        var expected = OpenFreeBox();
        Account.Login(ReadAll);
        TapToTheEnd();
        Career.Settle();
        Assert.Equal(expected, Held);

        static void ReadAll() => Player.FetchUserInventory(Player.FetchCurrencyStatus, true);
    }

    [Theory]
    [InlineData("Boots_Common_01", false)]
    [InlineData("Trainer_Common_01", true)]
    public void Only_a_card_that_he_lacked_comes_out_as_new(string card, bool isNew)
    {
        Assert.Equal((!isNew, 0), (Inventory.PlayerCards.ContainsKey(card), Inventory.GetTotalAmountOfCard(card)));
        Account.GrantGifts([$"Item,{card}"], () => RewardsInstanceGUI.Instance.StartOpenGiftCode([$"Item,{card}"]));
        Career.Game.Until(() => Sight.PlaceOf("Item_Card") is not null);
        Assert.Equal(isNew, Panel!.Object.All<InventoryCardConfigurer>().Single().Find("Button_Item/Container_Unlocked").Active);
        TapToTheEnd();
    }

    [Fact]
    public void Cards_that_are_confirmed_after_the_panel_has_closed_are_still_equipped()
    {
        const string Trainer = "Trainer_Common_01";
        Account.GrantGifts([$"Item,{Trainer}"], () => RewardsInstanceGUI.Instance.StartOpenGiftCode([$"Item,{Trainer}"]));
        Career.Settle();
        Career.Faults.Delay = 4;
        TapToTheEnd();
        Assert.Equal("", Inventory.EquippedTrainerID);
        Career.Settle();
        Assert.Equal((Trainer, 1), (Inventory.EquippedTrainerID, Inventory.GetTotalAmountOfCard(Trainer)));
    }

    /// <summary>Boots are the one kind that he chooses himself.</summary>
    [Fact]
    public void A_card_of_every_other_kind_fills_its_place_and_is_still_there_after_a_restart()
    {
        var kinds = Enum.GetValues<CardTypes>().Except([CardTypes.Boots]).ToList();
        var cards = kinds.Select(kind => CardsManager.Instance.CardsDictionary.Values.First(card => card.CardType == kind).ID).ToArray();
        string[] gifts = [.. cards.Select(card => $"Item,{card}")];
        Account.GrantGifts(gifts, () => RewardsInstanceGUI.Instance.StartOpenGiftCode(gifts));
        Career.Game.Until(() => Panel is not null);
        TapToTheEnd();
        Career.Settle();
        Assert.Equal(cards, kinds.Select(kind => Inventory.Equipped(kind)?.ID));
        Career.Restart(isKilled: false);
        Assert.Equal(cards, kinds.Select(kind => Inventory.Equipped(kind)?.ID));

        var places = InventoryGUI.Instance.Object.All<Widget>().Single(widget => widget.Name == "Container_MatchDeck");
        Assert.Equal(cards.Append(Inventory.EquippedBootsID).Order(),
            places.All<InventoryCardConfigurer>().Select(widget => widget.CardData.ID).Order());
    }

    [Fact]
    public void A_slot_whose_opening_is_refused_has_its_box_again()
    {
        Career.WinMatch();
        Slots.SetGUIOpen(0);
        BoxSlotsGUI.Instance.ClickOpen(0);
        Assert.NotNull(Panel);
        Career.Settle();
        Assert.Null(Panel);
        Assert.Equal(BoxSlotsMNG.SlotState.LOCKED, Slots.SlotStates[0]);
    }
}
