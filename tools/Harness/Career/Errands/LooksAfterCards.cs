namespace Game.Testing;

/// <summary>He puts the strongest card of each kind into the deck, and upgrades these and the rarer ones that may follow.</summary>
sealed class LooksAfterCards : Errand
{
    const string Details = "Panel_CardDetails/Container_Base/", Compare = "Panel_CardCompare/Container_Base/";

    static InventoryManager Inventory => InventoryManager.Instance;

    static CardBase? Better => Inventory.PlayerCards.Values.OrderByDescending(card => card.GetTotalCurrentSkills())
        .FirstOrDefault(card => card.GetTotalCurrentSkills() > (Inventory.Equipped(card.CardType)?.GetTotalCurrentSkills() ?? 0));

    static CardBase? Ripe => Inventory.PlayerCards.Values.OrderByDescending(Inventory.IsEquipped).FirstOrDefault(card =>
        IsPromising(card) && card.ReadyForNextLevel && card.CoinsNeededForNextLevel <= PlayerMNG.Instance.getCoins);

    static bool IsPromising(CardBase card) => Inventory.IsEquipped(card) || card.CardRarity > Inventory.Equipped(card.CardType)?.CardRarity;

    public override bool IsDue(Person person) =>
        !TutorialManager.Instance.PlayingTutorial && (Better is not null || person.IsDiligent && Ripe is not null);

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Training");
        while (Better is { } card) Equip(person, card);
        if (person.IsDiligent && Ripe is { } ripe) Upgrade(person, ripe);
    }

    static void Equip(Person person, CardBase card)
    {
        Open(person, card);
        if (person.Sees("Panel_CardCompare"))
        {
            person.Tap(Compare + "Button_Compared/Button_Use");
            person.Tap(Compare + "Button_Close");
        }
        else person.Tap(Details + "Button_Use");
        person.Until($"{card.ID} is in use", () => Inventory.IsEquipped(card));
    }

    static void Upgrade(Person person, CardBase card)
    {
        Open(person, card);
        person.Tap(person.Sees("Panel_CardCompare") ? Compare + "Button_Compared/Button_Upgrade" : Details + "Button_Upgrade");
        person.Until("the upgrade is over", () =>
        {
            if (person.Sees("Panel_CardUpgrade/Container_Base/Label_Continue")) person.TapAt();
            return !person.Sees("Panel_CardUpgrade");
        });
        // A new level of his own may follow the flying experience.
        person.Until("he can go on", () => person.Reaches("Container_Resp/Button_Home") || person.TryTap(Compare + "Button_Close"));
    }

    static void Open(Person person, CardBase card)
    {
        person.Pause(1.5f);
        var page = Menu_Production_LS.Instance.MainNavPanel.Find("Panel_MainNav/ScrollView/Table/Container_Training");
        person.Tap(page.All<InventoryCardConfigurer>().Single(widget => widget.CardData?.ID == card.ID).Find<Button>("Button_Item"));
        person.Pause();
    }
}
